/// <summary>
/// What the client knows of the match that the back end arranged. Values stay until the next match's come.
/// </summary>
[OfAccount]
public static class PublicMatchData
{
    // The index of the user's room, by its kind. The one that is not 0 tells the kind.
    public static int Match_Index_1v1;
    public static int Match_Index_2v2;
    public static int Match_Index_3v3_ai;
    public static int Match_Index_3v3;
    public static int Match_Index_Rank;

    /// <summary>The user's side in the room.</summary>
    public static int Match_Side = 1;

    /// <summary>The id of the match's room; empty outside the back end's matches.</summary>
    public static string Match_Room_Guid = "";

    /// <summary>What the user shows to the match's server to be let in.</summary>
    public static string My_Match_Room_Key = "";

    /// <summary>How often a failed attempt to connect is repeated at once.</summary>
    public static int MAX_RETRY_NUM = 1;

    /// <summary>How many rounds of attempts follow, each after a wait.</summary>
    public static int MAX_RECONNECT_COUNT = 6;

    public static string MyRoomKey = "";

    /// <summary>The next request for a new party is skipped: an invitation makes the party.</summary>
    public static bool InviteStranger;

    /// <summary>The user has left a result screen.</summary>
    public static bool ResultBackToMain;

    /// <summary>The match was started from a custom room.</summary>
    public static bool IsCustomMode;

    public static bool IsCloneMode = true;

    /// <summary>The size of the party that gathers.</summary>
    public static TeamMatchMode TeamMode;

    /// <summary>The back end has confirmed that the room of <see cref="Match_Room_Guid"/> exists.</summary>
    public static bool CreateGameRoomSuccess;

    /// <summary>The level of the learned AI of the room's computer players.</summary>
    public static uint deepAI;

    /// <summary>The user only watches the match.</summary>
    public static bool Watch_Mode;

    /// <summary>What a spectator adds to his login at the match's server.</summary>
    public static string Watch_Param = "";

    /// <summary>The account whose match the user came to watch.</summary>
    public static int watch_uid;

    /// <summary>The queues. Scripts, text keys and the back end know them by these numbers.</summary>
    public enum MatchGameMode : uint
    {
        NONE = 0,
        Multi_1v1 = 1,

        /// <summary>Two people, each with two team-mates of the computer.</summary>
        Multi_3v3_ai = 2,
        Multi_3v3 = 3,
        Multi_Team = 4,
        Multi_2v2 = 5,

        /// <summary>The ranked three on three.</summary>
        Qualifying = 6,
        Multi_Team_Rank = 7,
        Multi_Team_2v2 = 8,

        /// <summary>The first of five one-on-one queues, one for each position.</summary>
        Strongest_Position = 11,
        RegionalLeague = 19,
        CloneMode = 20,
        CustomGame = 21,
        ClubGame = 22,
    }

    public enum TeamMatchMode
    {
        NONE = 0,
        Multi_2v2 = 1,
        Multi_3v3 = 2,
    }

    /// <summary>The queue that the user's party gathers for.</summary>
    public static MatchGameMode PartyQueue
    {
        get => TeamMode == TeamMatchMode.Multi_2v2 ? MatchGameMode.Multi_Team_2v2
            : PublicGameData.IsRankTeamMatch ? MatchGameMode.Multi_Team_Rank
            : PublicGameData.IsCloneTeamMatch ? MatchGameMode.CloneMode
            : PublicGameData.IsRegionTeamMatch ? MatchGameMode.RegionalLeague
            : MatchGameMode.Multi_Team;
        set
        {
            TeamMode = value == MatchGameMode.Multi_Team_2v2 ? TeamMatchMode.Multi_2v2 : TeamMatchMode.Multi_3v3;
            PublicGameData.IsRankTeamMatch = value == MatchGameMode.Multi_Team_Rank;
            PublicGameData.IsCloneTeamMatch = value == MatchGameMode.CloneMode;
            PublicGameData.IsRegionTeamMatch = value == MatchGameMode.RegionalLeague;
        }
    }

    /// <summary>Tells the back end that the result of a match which it arranged has been shown.</summary>
    public static void ResultNotice()
    {
        if (ZanraLobby2Game.Instance.gameMode is ZanraLobby2Game.GameMode.MULTI_1ON1
            or ZanraLobby2Game.GameMode.MULTI_2ON2
            or ZanraLobby2Game.GameMode.MULTI_3ON3_AI0 or ZanraLobby2Game.GameMode.MULTI_3ON3_AI4
            or ZanraLobby2Game.TeamControl)
        {
            HttpModule.instance.InitConnect(true);
        }
    }
}
