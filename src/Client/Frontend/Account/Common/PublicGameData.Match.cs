using Sideline;

/// <content>What the lobby sets before a match and the result reads after it.</content>
public static partial class PublicGameData
{
    private const int LastPlainStage = 299999;

    /// <summary>The transport that the back end named for the match: "ENET" means reliable UDP.</summary>
    public static string InGameProtocol = "";

    /// <summary>The match being prepared or just played is a ranked three-on-three.</summary>
    public static bool is3v3RankMode;

    /// <summary>The court that the back end named.</summary>
    public static int gameStage = 3;

    /// <summary>The coming match is a duel of one position.</summary>
    public static bool IsStrongestMode;

    /// <summary>The party gathers for a ranked match.</summary>
    public static bool IsRankTeamMatch;

    /// <summary>The party gathers for a match of clones.</summary>
    public static bool IsCloneTeamMatch;

    /// <summary>The party gathers for the regional league.</summary>
    public static bool IsRegionTeamMatch;
    public static bool IsCustomMode;

    /// <summary>Each side of the coming match is three times the same player.</summary>
    public static bool IsCloneMode;

    /// <summary>The coming match belongs to the regional league.</summary>
    public static bool IsRegionMode;
    public static bool isTeamMaster;

    /// <summary>The character chosen for a ranked match.</summary>
    public static int rankPlayerId = 1;

    /// <summary>The account whose team the computer plays; 0 for a team of its own.</summary>
    public static int RegularEnemyId;
    public static string RegularSingleEnemyName = "";

    /// <summary>The made-up players of the tutorial's match.</summary>
    public static List<Guide_Robot_character_data> guide_robots = [];

    /// <summary>When the wait in a queue began.</summary>
    public static DateTime matchRemainTime = Calendar.Now;

    /// <summary>When the last match against the computer began, and afterwards how long it took, in seconds.</summary>
    [OfAccount]
    public static float trainMatchTime;

    // Kept for scripts, which reach them by name.
    public static List<int> PvpPlayer = [];
    public static int myCsn = -1;
    public static int[] slot = new int[2];
    public static int[] pvpSlot = new int[6];
    public static int[] enemySlot = new int[6];
    public static List<int> crusadePlayer = [];
    public static List<int> crusadeEnemy = [];
    public static int playerHp;
    public static int partyHp1_;
    public static int partyHp2_;
    public static long friendUsn;
    public static int summonChar = -1;
    public static int summonChar2 = -1;
    public static int stageIndex = -1;
    public static string? gameKey;
    public static bool autoPlay;
    public static bool exp_boosted;
    public static bool isFriendShipBattle;
    public static int friendShipBattleFusn;
    public static int myRating = -1;
    public static int myELO = -1;
    public static int event_coin;
    public static int event_exp;
    public static int stageExp;
    public static int itemInfo;

    private static readonly uint[] s_courts = [3, 5, 6];

    /// <summary>The party that the account is in; 0 for none.</summary>
    public static int teamId { get; set; }

    /// <summary>No count: the number of the last character in the catalogue.</summary>
    public static int PLAYER_NUM => CharacterDataManager.characterList[^1].characterID;

    /// <summary>One of the courts for matches against the computer.</summary>
    public static uint GetRandGameStage() => s_courts[Chance.Play.Range(0, s_courts.Length)];

    /// <summary>Against its name: the whole seconds that the player has waited in the queue.</summary>
    public static int GetRemainTime() => (int)(Calendar.Now - matchRemainTime).TotalSeconds;

    public static int GetPlayerHP() => playerHp;

    public static void UpdatePlayerHP(int hp) => playerHp = hp;

    public static int GetPartyHP(int index) => index switch
    {
        0 => partyHp1_,
        1 => partyHp2_,
        _ => 0,
    };

    public static void UpdatePartyHP(int index, int hp)
    {
        partyHp1_ = index == 0 ? hp : partyHp1_;
        partyHp2_ = index == 1 ? hp : partyHp2_;
    }

    public static bool IsTutorial() => stageIndex == 0;

    public static bool IsEventStage() => stageIndex > LastPlainStage;

    public static void swapMyCsn(int index) => (slot[index], myCsn) = (myCsn, slot[index]);

    /// <summary>Forgets the teams and the gains of the last stage.</summary>
    public static void Reset()
    {
        playerHp = partyHp1_ = partyHp2_ = 0;
        itemInfo = stageExp = event_coin = event_exp = 0;
        friendUsn = -1;
        Array.Clear(slot);
        Array.Clear(pvpSlot);
        Array.Clear(enemySlot);
    }
}
