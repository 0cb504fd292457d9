using Sideline;

/// <summary>The device's own list of reminders, in which they are numbered from 0. A desktop only notes them.</summary>
public static class LocalNotify
{
    private const string ScheduledCount = "local_notifications";

    private static readonly DeviceObject s_plugin = new(DeviceCalls.Reminders);
    private static readonly List<AndroidNotifyContent> scheduleNotifications = [];

    /// <summary>Removes those that are shown.</summary>
    public static void ClearAllNotifications() => s_plugin.CallStatic("ClearAllNotifications", DeviceObject.Activity);

    /// <summary>Cancels those that were scheduled last time.</summary>
    public static void CancelAllNotifications()
    {
        for (int i = 0; i < Preferences.Current.Get(ScheduledCount, 0); i++)
        {
            s_plugin.CallStatic("CancelNotification", DeviceObject.Activity, i);
        }
    }

    /// <summary>Keeps one for <see cref="SetScheduleNotification"/>.</summary>
    public static void RegisterScheduleNotification(
        int block, int delaySeconds, string content, string title, string ticker)
        => scheduleNotifications.Add(new AndroidNotifyContent(delaySeconds, title, content, ticker, block));

    /// <summary>Hands all that were kept to the device.</summary>
    public static void SetScheduleNotification()
    {
        foreach ((int i, AndroidNotifyContent one) in scheduleNotifications.Index())
        {
            s_plugin.CallStatic(
                "ScheduleNotification", DeviceObject.Activity, i, one.block, one.delaySeconds, one.title, one.content,
                one.ticker);
        }

        Preferences.Current.Set(ScheduledCount, scheduleNotifications.Count);
        scheduleNotifications.Clear();
    }
}
