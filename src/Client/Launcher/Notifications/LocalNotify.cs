/// <summary>The device's own list of reminders. A desktop computer has none.</summary>
public static partial class LocalNotify
{
    /// <summary>Removes those that are shown.</summary>
    public static void ClearAllNotifications()
    {
        // A desktop computer shows none.
    }

    /// <summary>Cancels those that are still to come.</summary>
    public static void CancelAllNotifications()
    {
        // A desktop computer schedules none.
    }
}
