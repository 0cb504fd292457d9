using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>
/// Reminders for when the game is closed: those of its own file, and those that scripts keep in a preference.
/// </summary>
public static class LocalPushManager
{
    public static LuaFunction? hook_SetRepeatLocalPush;
    public static LuaFunction? fix_SetRepeatLocalPush;

    /// <summary>Gets the whole list just before it is scheduled.</summary>
    public static LuaFunction? fix_SetRepeatLocalPush2;

    private const int MillisecondsADay = 86_400_000;

    private static readonly DeviceObject s_package = new(DeviceCalls.Notifications);
    private static List<PushData> s_ofFile = [];

    /// <summary>The file's entries, and those of the scripts as of the last pass.</summary>
    public static List<PushData> pushList { get; private set; } = [];

    public static bool IsInit { get; private set; }

    public static bool Init()
    {
        LoadData();
        return IsInit = true;
    }

    public static void LoadData()
        => AssetBundleLoader.LoadTextAsset("text", "assets/zanralobby/text/text/ch_localpush.txt", GetTextAsset);

    public static void GetTextAsset(List<TextAsset> loaded)
    {
        (pushList, s_ofFile) = ([], []);
        if (loaded is [{ } file, ..])
        {
            Log.Info($"{loaded.Count} -- {file.Name}");
            Log.Info(file.Text);
            s_ofFile = ParsePushData(file.Text);
            pushList = [.. s_ofFile];
        }
    }

    /// <summary>
    /// Each entry comes at its time of day within the next 24 hours; what it does not name is the last entry's.
    /// </summary>
    public static List<PushData> ParsePushData(string text)
    {
        static int Number(JToken entry, string key, int otherwise = 0)
            => entry.Has(key) ? entry.StrictInt(key) : otherwise;
        List<PushData> entries = [];
        TimeOnly clock = default;
        DateTime now = Calendar.Now;
        foreach (JToken entry in JsonUtil.Parse(text).Children<JObject>())
        {
            clock = new TimeOnly(
                Number(entry, "hour", clock.Hour),
                Number(entry, "minute", clock.Minute),
                Number(entry, "second", clock.Second));
            DateTime today = now.Date + clock.ToTimeSpan();
            entries.Add(new PushData
            {
                id = Number(entry, "id"),
                block = Number(entry, "block"),
                time = today < now ? today.AddDays(1) : today,
                title = entry.Text("title", ""),
                msg = entry.Text("msg", ""),
                ext = entry.Text("ext", ""),
                mode = Number(entry, "mode"),
                repeatCalender = Number(entry, "repeat_calender"),
                repeatInterval = Number(entry, "repeat_interval"),
            });
        }

        return entries;
    }

    public static void Clear() => s_package.CallStatic("ClearNotifications");

    /// <summary>Schedules every reminder whose time lies ahead, unless the player has switched them off.</summary>
    public static void SetRepeatLocalPush()
    {
        if (HookCall.Enter(hook_SetRepeatLocalPush, fix_SetRepeatLocalPush, []) is not null)
        {
            return;
        }

        string ofScripts = Preferences.Current.Get("LocalPush", "");
        pushList = [.. s_ofFile, .. ofScripts.Length > 0 ? ParsePushData(ofScripts) : []];
        fix_SetRepeatLocalPush2?.Call(pushList);
        if (Preferences.Current.Get("OpenLocalPush", 1) == 1)
        {
            pushList.ForEach(push => NotificationMessage2(push.id, push.block, push.title, push.msg, push.time));
        }

        LocalNotify.SetScheduleNotification();
    }

    /// <summary>Adds one reminder to the pass.</summary>
    public static void NotificationMessage2(int id, int block, string title, string message, DateTime newDate)
    {
        if (WaitFor(id, newDate) is { } wait)
        {
            Log.Info($"add msg with id {id} block {block} at {newDate}");
            LocalNotify.RegisterScheduleNotification(block, (int)wait.TotalSeconds, message, title, "");
        }
    }

    /// <summary>Schedules a reminder that comes every day, whatever the last argument says.</summary>
    public static void NotificationMessage(int id, string title, string message, DateTime newDate, bool isRepeatDay)
    {
        if (WaitFor(id, newDate) is { } wait)
        {
            Log.Info($"add msg with id {id} at {newDate}");
            object look
                = new
                {
                    color = Color.Parse("#ff4444"),
                    sound = false,
                    vibrate = true,
                    lights = true,
                    channel = "default"
                };
            s_package.CallStatic(
                "SendRepeatingNotification", id, (long)wait.TotalMilliseconds, MillisecondsADay, title, message, look);
        }
    }

    /// <summary>Cancels every reminder of the list.</summary>
    public static void ClearAllNotication()
        => pushList.ForEach(push => s_package.CallStatic("CancelNotification", push.id));

    private static TimeSpan? WaitFor(int id, DateTime time)
    {
        TimeSpan wait = time - Calendar.Now;
        if (wait > TimeSpan.Zero)
        {
            return wait;
        }

        Log.Info($"depreacted push:{id} time:{time}");
        return null;
    }
}
