/*
 * Answers calls by name from a table that is built once, when the type is initialised.
 * DeviceObject passes each call to Ask, which looks up the class, the member and whether it is
 * static, notes the call and runs the answer found. Some answers share state: the start intent
 * holds the link, and one attributes object holds the brightness. Work that must not run inside
 * the call, such as a partner's refusal, is posted to the engine and the call returns null at
 * once.
 */
using Sideline;
using Answer = System.Func<DeviceObject, object?[], object?>;

/// <summary>
/// What a desktop answers to the named calls that are meant for a phone. Some it does, some it refuses as the service
/// would, most it only notes, and a call that is not in the table fails. Nothing goes to a third party.
/// </summary>
public static class DeviceCalls
{
    /// <summary>The name under which a class's constructor stands in the table.</summary>
    public const string Constructor = "<init>";

    // The classes that a build for a phone brings along.
    public const string Player = "sideline.Player";
    public const string Vibration = "game.Vibration";
    public const string Tools = "maker.Tools";
    public const string Utility = "game.Utility";
    public const string Partner = "partner.MainActivity";
    public const string Attribution = "attribution.Tracker";
    public const string Sharing = "sharing.Kit";
    public const string Reminders = "reminders.Plugin";
    public const string Notifications = "notifications.Manager";

    private const string Activity = "android.app.Activity";
    private const string Intent = "android.content.Intent";
    private const string Address = "android.net.Uri";
    private const string Window = "android.view.Window";
    private const string Unavailable = "This computer has no such service.";
    private const int MostNotes = 100;

    private static readonly DeviceObject s_activity = new(Activity);
    /// <summary>
    /// The single intent that getIntent returns each time: StartWith puts the link in, getData
    /// reads it, and setData with null clears it for later readers.
    /// </summary>
    private static readonly DeviceObject s_startIntent = new(Intent);
    /// <summary>
    /// One object for each getAttributes call, so a brightness written to it is still there at the
    /// next read. The field has to exist from the start, since DeviceObject.Get throws for a
    /// missing one.
    /// </summary>
    private static readonly DeviceObject s_attributes = new(
        Window + ".LayoutParams")
    { Fields = { ["screenBrightness"] = -1f } };
    /// <summary>
    /// Must stay below the three objects above: static fields are initialised in textual order, and
    /// MakeTable hands their values to Always, which would otherwise keep null.
    /// </summary>
    private static readonly Dictionary<(string Class, string Member, bool IsStatic), Answer> s_table = MakeTable();

    /// <summary>The latest calls, the oldest first. They are kept in memory only: arguments may be private.</summary>
    public static List<(string Member, object?[] Args)> Noted { get; } = [];

    /// <summary>Says which link has started the game, if any.</summary>
    public static void StartWith(Uri? link)
        => s_startIntent.Fields["data"] = link is null ? null : AddressOf(link.OriginalString);

    internal static object? Ask(DeviceObject target, string member, bool isStatic, object?[] args)
    {
        // The key must match exactly, so an instance call to a member listed as static fails too.
        // A failed call is not noted.
        if (!s_table.TryGetValue((target.ClassName, member, isStatic), out Answer? answer))
        {
            throw new MissingMethodException(target.ClassName, member);
        }

        // Keeps the list at 100 entries: the 101st call drops the oldest one first.
        if (Noted.Count == MostNotes)
        {
            Noted.RemoveAt(0);
        }

        // Noted before the answer runs, so a call whose answer throws is in the list as well.
        Noted.Add((member, args));
        return answer(target, args);
    }

    private static Dictionary<(string, string, bool), Answer> MakeTable()
    {
        Dictionary<(string, string, bool), Answer> table = [];
        // The members are names parted by single spaces, which all get the same answer. Add throws
        // on a repeated key, so listing a member twice for one class breaks the type's
        // initialisation.
        void Own(string type, string members, Answer answer)
            => Array.ForEach(members.Split(' '), name => table.Add((type, name, false), answer));
        void Static(string type, string members, Answer answer)
            => Array.ForEach(members.Split(' '), name => table.Add((type, name, true), answer));

        Static(Player, "currentActivity", Always(s_activity));
        Own(Activity, "getIntent", Always(s_startIntent));
        Own(Activity, "getWindow", Always(new DeviceObject(Window)));
        Own(Activity, "showSoftInput", Always(null));
        // Returns before the work has run, so a caller can't rely on its effects yet.
        Own(Activity, "runOnUiThread", (_, args) => Later(args[0] as Action));
        // Fetches the address with a nested getData call, which passes through Ask and is noted
        // too.
        Own(
            Activity,
            "startActivity",
            (_, args) => Engine.Current.OpenAddress((args[0] as DeviceObject)?.Call("getData")?.ToString()));
        Own(Window, "getAttributes", Always(s_attributes));
        Own(Window, "setAttributes", Always(null));
        // Reads the first argument without a check, so an intent can't be made without an action.
        Own(Intent, Constructor, (intent, args) => intent.Fields["action"] = args[0]);
        // Null both when the data was never set and when it was cleared.
        Own(Intent, "getData", (intent, _) => intent.Fields.GetValueOrDefault("data"));
        // Only the address is kept; the type given to setDataAndType is dropped.
        Own(Intent, "setData setDataAndType", (intent, args) => intent.Fields["data"] = args[0]);
        Static(Address, "parse", (_, args) => AddressOf(args[0]));
        Own(Address, "toString", (address, _) => address.Value);

        Static(Vibration, "Vibrate", Always(null));
        Static(Tools, "GetNetworkInfo GetDetailNetworkInfo", (_, _) => (int)Network.Reach);
        Static(Tools, "GetBatteryLevel", Always(1f));
        Static(Tools, "GetMacAddress GetCarrierName GetPushToken", Always(""));
        Static(Utility, "GetMacAddress getOutNetIP", Always(""));

        Own(Partner, Constructor, Always(null));
        Static(Partner, "QuickLogin LineLogin", PartnerSays("loginFail"));
        Static(Partner, "Logout", PartnerSays("logoutFail"));
        Static(Partner, "getMigrationCode", PartnerSays("getMigrationFail"));
        Static(Partner, "queryMigrationCode", PartnerSays("queryMigrationFail"));
        Static(Partner, "confirmMigrationCode", PartnerSays("confirmMigrationFail"));
        Static(
            Partner,
            "feedback createRole enterGame roleLevelUp tutorial activeAPP customEvent removeUser doRestart",
            Always(null));
        // The text is the second argument, and a null becomes an empty text.
        Static(Partner, "CopyTextToClipboard", (_, args) => Engine.Current.Clipboard.Text = $"{args[1]}");

        Static(Attribution, "setKey setAppId start setCustomerUserId trackEvent", Always(null));
        Static(Attribution, "getDeviceId", Always(""));
        Static(Sharing, "authorize share showEditor", Always(Unavailable));
        Static(Sharing, "getAuthInfo", Always("{}"));
        Static(Reminders, "ScheduleNotification CancelNotification ClearAllNotifications", Always(null));
        Static(Notifications, "SendRepeatingNotification CancelNotification ClearNotifications", Always(null));
        return table;
    }

    /// <summary>
    /// Hands out the same instance at each call, so a change to a returned object is seen by later
    /// callers.
    /// </summary>
    private static Answer Always(object? answer) => (_, _) => answer;

    /// <summary>
    /// The script learns of the refusal only through a message to the object named by
    /// PavoHelper.ObjectName; without such an object in the scene, nothing is sent.
    /// </summary>
    private static Answer PartnerSays(string message)
        => (_, _) => Later(() => Scene.Find(PavoHelper.ObjectName)?.Send(message, Unavailable));

    private static DeviceObject AddressOf(object? text) => new(Address) { Value = text };

    /// <summary>
    /// Returns null so that it can serve as an answer; null work posts a step that does nothing.
    /// </summary>
    private static object? Later(Action? work)
    {
        Engine.Current.Post(() => work?.Invoke());
        return null;
    }
}
