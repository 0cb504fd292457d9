using System.Globalization;
using Quorra;
using Sideline;

namespace Ko;

/// <summary>Small values of this device and player.</summary>
public static class LocalUserData
{
    /// <summary>How many servers are remembered.</summary>
    public const int LOGINSERVER_MAXCOUNT = 3;

    /// <summary>The language that texts and pictures are shown in.</summary>
    public static Language language
    {
        get => AppFacade.Instance.GetManager<ResourceManager>(ManagerName.Resource)?.language ?? Language.JPN;
        set => AppFacade.Instance.GetManager<ResourceManager>(ManagerName.Resource)?.language = value;
    }

    /// <summary>Which of the default servers is used.</summary>
    public static int server
    {
        get => Stored.Get("Server", 0);
        set => Stored.Set("Server", value);
    }

    public static bool BGM
    {
        get => Stored.Get(nameof(BGM), 1) == 1;
        set => Stored.Set(nameof(BGM), value ? 1 : 0);
    }

    public static int RankGameRule
    {
        get => Stored.Get(nameof(RankGameRule), 0);
        set => Stored.Set(nameof(RankGameRule), value);
    }

    public static int RankGameRwardAniMation
    {
        get => Stored.Get(nameof(RankGameRwardAniMation), 0);
        set => Stored.Set(nameof(RankGameRwardAniMation), value);
    }

    public static int FirstStartRoom
    {
        get => Stored.Get(nameof(FirstStartRoom), 0);
        set => Stored.Set(nameof(FirstStartRoom), value);
    }

    /// <summary>1 once the player has been told what low credit costs him.</summary>
    public static int FirstShowCredit
    {
        get => Stored.Get(nameof(FirstShowCredit), 0);
        set => Stored.Set(nameof(FirstShowCredit), value);
    }

    /// <summary>The servers where the player has logged in, the latest first.</summary>
    public static List<int> LoginServerList
    {
        get
        {
            List<int> servers = [];
            foreach (string part in Stored.Get(LoginServersKey, "").Split(','))
            {
                if (int.TryParse(part, CultureInfo.InvariantCulture, out int id))
                {
                    servers.Add(id);
                }
            }

            return servers;
        }
    }

    private static Preferences Stored => Preferences.Current;

    /// <summary>Each of the platform's accounts has its own; whoever logs in by name has the machine's.</summary>
    private static string LoginServersKey
        => UsersDataManager.sdkUID is { Length: > 0 } account ? account : "LoginServers";

    private static string Today => TimeManager.ConvertDateToShortDateString(UsersDataManager.now_dt);

    /// <summary>Puts a server in front of those that are remembered.</summary>
    public static void SetLoginServerList(int serverid)
    {
        IEnumerable<int> servers = LoginServerList.Where(id => id != serverid).Prepend(serverid);
        Stored.Set(LoginServersKey, string.Join(',', servers.Take(LOGINSERVER_MAXCOUNT)));
    }

    /// <summary>
    /// Notes who the player is on a server, for the list of servers. Each machine that hosts calls itself the first of them, so the
    /// address tells them apart; its port may be another each time.
    /// </summary>
    public static void NoteAccount(GameServerData server, UserData user)
        => Stored.Set(AccountKey(server), $"{user.uid},{user.level}");

    /// <summary>The number of the account with which the player was last on a server, and its level; 0 for none.</summary>
    public static (int Uid, int Level) AccountOn(GameServerData server)
        => Stored.Get(AccountKey(server), "").Split(',') is [string uid, string level]
            && int.TryParse(uid, CultureInfo.InvariantCulture, out int number)
            && int.TryParse(level, CultureInfo.InvariantCulture, out int reached)
                ? (number, reached)
                : (0, 0);

    /// <summary>Notes that the player has seen an activity today, by the server's calendar.</summary>
    public static void SetActivityRedMask(int activityTag) => Stored.Set(ActivityMaskKey(activityTag), Today);

    /// <summary>Whether the player has seen an activity today.</summary>
    public static bool CheckActivityRedMask(int activityTag)
        => Stored.Get(ActivityMaskKey(activityTag), "1970/01/01") == Today;

    private static string AccountKey(GameServerData server)
        => $"{LoginServersKey}@{server.id}@{server.out_game_ip}";

    internal static string ActivityMaskKey(int activityTag) => $"ActivityMaskDate_{activityTag}";
}
