/*
 * Passes calls from the game and its scripts to the partner's device object, and reports events to
 * a separate tracker. Initialize puts the component on a scene object with the name the partner
 * sends to; OnCreated then makes it the one Instance, fetches the device object and listens to the
 * stages of the launch. Nearly all requests go through Call, and their answers come back later as
 * messages by name. The code for moving an account is kept between a request and its answers.
 */
using Sideline;

/// <summary>
/// The way to the partner's service: its logins, moving an account, and reports of a player's progress.
/// </summary>
public sealed partial class PavoHelper : Component
{
    /// <summary>The object that the partner sends its messages to.</summary>
    public const string ObjectName = "pavoPlugin";

    /// <summary>The script module that gets the partner's answers.</summary>
    public const string luaCounterpartName = "PavoMgr";

    /// <summary>
    /// An id of 2003001234 gives the server 2003. An id shorter than four digits is taken whole, so
    /// the slice cannot fail.
    /// </summary>
    private const int ServerDigits = 4;

    /// <summary>
    /// Null until Init has run. Call does nothing in that time, so earlier requests are lost
    /// without an error.
    /// </summary>
    private static DeviceObject? _AndroidObject;

    /// <summary>
    /// Set by QueryMigrationCode, then read for the confirmation and to mask the code in the log.
    /// </summary>
    private string migrCode = "";

    public static PavoHelper? Instance { get; private set; }

    public string getUserID => $"{User.uid}";

    public string getUserName => User.userName;

    /// <summary>An account's id begins with that of its server.</summary>
    public string getServerID => getUserID[..Math.Min(ServerDigits, getUserID.Length)];

    public string getServerName => PublicGameData.currentServer?.name ?? "";

    public int getCurrentCash => User.cash;

    public int getUserLevel => User.level;

    public string getVipLevel => $"{User.prerogative}";

    public string getAttributionID => $"{Tracker.CallStatic("getDeviceId")}";

    /// <summary>
    /// Empty, but it still fills the last place in Role; leaving it out would shift what EnterGame
    /// and RoleLevelup append.
    /// </summary>
    public string getAttributionChannel => "";

    private static UserData User => UsersDataManager.instance.playUserData;

    private static DeviceObject Tracker => new(DeviceCalls.Attribution);

    /// <summary>
    /// The partner gets these by position, so their order is fixed. They are read anew for each
    /// call and show the player's state at that moment.
    /// </summary>
    private object?[] Role
        => [$"{getUserLevel}", getVipLevel, getUserID, getUserName, getServerID, getServerName, getAttributionID,
            getAttributionChannel];

    public static void Initialize()
    {
        // Uses an object that already has the name, or makes one. Later calls do nothing while
        // Instance is set.
        if (Instance == null)
        {
            (Scene.Find(ObjectName) ?? new SceneObject(ObjectName)).Add<PavoHelper>();
        }
    }

    /// <summary>Lets the scripts add their reminders before all are scheduled.</summary>
    public static void CheckLocalPush() => Quorra.Util.CallMethod(luaCounterpartName, "CheckLocalPush");

    /// <summary>The partner's number for a stage of the launch, or none.</summary>
    public static string? PavoCustomEventTranslate(string? eventName) => eventName switch
    {
        "GAME_START" => "1001",
        "LOGO_START" => "1002",
        "GAME_VERSION_CHECK" => "1004",
        _ => null,
    };

    public void Init()
    {
        Log.Info("PavoHelper.Init()");
        _AndroidObject = DeviceObject.New(DeviceCalls.Partner);
    }

    public void QuickLogin() => Call("QuickLogin");

    public void LineLogin() => Call("LineLogin");

    public void Logout() => Call("Logout");

    public void GetMigrationCode()
    {
        Log.Info("PavoHelper_GetMigrationCode");
        Call("getMigrationCode");
    }

    /// <summary>Whoever has the code has the account, so it stays out of the log.</summary>
    public void QueryMigrationCode(string code)
    {
        Log.Info("QueryMigrationCode:");
        // Kept before the call, because the answer may need it for the confirmation and for
        // masking.
        migrCode = code;
        Call("queryMigrationCode", code);
    }

    public void ConfirmMigrationCode() => Call("confirmMigrationCode", migrCode);

    public void Feedback() => Call("feedback", getUserID, getUserID, getUserName, getServerID, getServerName);

    public void CreateRole() => Call("createRole", Role);

    public void EnterGame() => Call("enterGame", [.. Role, $"{getCurrentCash}"]);

    /// <summary>
    /// Role already holds the new level, and the old one is added at the end: on reaching level 10,
    /// it sends 10 and 9.
    /// </summary>
    public void RoleLevelup() => Call("roleLevelUp", [.. Role, $"{getUserLevel - 1}"]);

    public void TrackTutorial(int step) => Call("tutorial", $"{getUserLevel}", $"{step}");

    public void ActiveApp() => Call("activeAPP");

    public void PavoCustomEvent(string eventID) => Call("customEvent", eventID);

    public void CopyTextToClipboard(string text) => Call("CopyTextToClipboard", SingletonHolder.instance_context, text);

    public void RemoveUser() => Call("removeUser");

    public void TrackCustomEvents(string eventName, Dictionary<string, string> values)
        => Tracker.CallStatic("trackEvent", eventName, values);

    public void TrackCustomEvents(string eventName, LuaTable? table)
    {
        Dictionary<string, string> values = [];
        // A missing table counts as an empty one, so the event is sent without values. Keys and
        // values become text, and null becomes an empty text.
        foreach ((object key, object? value) in table ?? Enumerable.Empty<KeyValuePair<object, object?>>())
        {
            values[$"{key}"] = $"{value}";
            Log.Info($"trackCustomEvents---key:{key}     val:{value}");
        }

        TrackCustomEvents(eventName, values);
    }

    public void TrackAttributionLogin()
    {
        // The user's id is set first, so that the tracker has it when the login event follows.
        Tracker.CallStatic("setCustomerUserId", UsersDataManager.sdkUID);
        // Naming the argument chooses the overload for script tables; a bare null would fit both
        // and not compile.
        TrackCustomEvents("af_login", table: null);
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        // A second component neither replaces the first nor starts the partner again.
        if (Instance == null)
        {
            Instance = this;
            Init();
            Object.Persist();
            // If the launch screen is not in the scene, the stages go unreported, but the rest
            // still works.
            Scene.Find("Loader/Canvas")?.Get<CLaunchCtrl>()?.procedureEventAction = OnProcedureEvent;
        }
    }

    private static void Call(string method, params object?[] args) => _AndroidObject?.CallStatic(method, args);

    private void OnProcedureEvent(string eventName)
    {
        Log.Info("eventName: " + eventName);
        // Only stages with a number are reported, such as GAME_VERSION_CHECK as 1004; others end
        // in the log.
        if (PavoCustomEventTranslate(eventName) is { } number)
        {
            PavoCustomEvent(number);
        }
    }

    public static class SingletonHolder
    {
        public static DeviceObject instance_context => DeviceObject.Activity;
    }
}
