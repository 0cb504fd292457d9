using Sideline;

/// <summary>Small things that screens hand to each other, and the lobby's texts and tables in memory.</summary>
public sealed partial class PublicDataManager
{
    /// <summary>How many difficulties the computer has.</summary>
    public const int DifficultyType = 3;
    public const int PlayerEvaluationContent = 32;
    public const int RewardShowLimit = 5;
    public const float TopMainUpdateTime = 60;

    private const string FirstTimeKey = "isfirstTime";

    [OfAccount]
    public static readonly PublicDataManager instance = new();

    /// <summary>The lobby's texts, by the lower-cased names of their files.</summary>
    public static readonly Dictionary<string, TextAsset?> LocalTextData = [];

    /// <summary>The lobby's tables, by the lower-cased names of their files.</summary>
    public static readonly Dictionary<string, TextAsset?> LocalTableData = [];
    public static readonly Dictionary<string, TextAsset?> LocalEmojiData = [];

    /// <summary>The texts whose names are numbers: the emoji.</summary>
    public static readonly List<string> AllEmojiIDs = [];

    /// <summary>The effects on models in the lobby, by name.</summary>
    public static readonly Dictionary<string, OutEffectData> modleeffects = [];

    public static bool IsEnterSkill;

    /// <summary>The position that the list of characters shows.</summary>
    public static int TabIndex;
    public static int skinIndex;
    public static bool IsUpdateHeroList = true;
    public static bool IsLoginAtOtherDevice;
    public static int EnterCharID = -1;
    public static int EnterSkinID = -1;
    public static bool IsClickSlotEnterMyCharacter;
    public static bool IsRetrunEnterActivity;
    public static bool IsShowActivity;
    public static int ActivityTabIndex = -1;
    public static bool IsAutoShowActivity = true;
    public static bool IsSDKUserHasNewMessage;
    public static long TimedLoginTime;
    public static bool IsShowReceiveRewardTip;
    public static bool isFirstLoginUI;
    public static bool isFirstLoginGame = true;

    /// <summary>The length at which the title of a mail is cut; Chinese letters count twice.</summary>
    public static int MailTitleLength = 18;

    /// <summary>How hard the computer's team is, from 1 to 3; 0 before the player has chosen.</summary>
    [OfAccount]
    public static int DifficultyLevel;
    public static int DifficultyLevelTabIndex;
    public static long PlayerEvaluationCD = 30;
    public static bool IsMyCharacterToLevelActivity;

    /// <summary>When a repair began, and how long it took.</summary>
    public DateTime updateTime;
    public TimeSpan use_time;
    public DateTime TutorialBeginTime;
    public int TutorialBeginLevel;
    public bool IsApplyBaseInfo = true;

    /// <summary>When the lobby began to load, in seconds since the start.</summary>
    public float timeBeforeLoad;

    /// <summary>How many seconds the lobby took to load.</summary>
    public float timeLoadConsume;

    // What the back end is told of a match against the computer: the user's team, and what he did himself.
    public int battlePlayer1 = -1;
    public int battlePlayer2 = -1;
    public int battlePlayer3 = -1;
    public int skinid = -1;
    public int coach_page = -1;
    public int curplayerid;
    public string? player_pos;
    public string? player_info;
    public int score;
    public int three_score;
    public int total_score;
    public int rebound;
    public int assists;
    public int steal;
    public int block;
    public int dribble;
    public int dunk;

    public delegate void ActivityRewardClickEnterDelegate<in U, in T>(U first, T second);

    public delegate void ActivityRewardClickExitDelegate();

    public delegate void RewardsWindowDelegate();

    /// <summary>Whether the player waits in a queue.</summary>
    public static bool IsGameMatching => CommonData.IsMathching;

    /// <summary>Notes that the game has run before.</summary>
    public static void SetFirstTime() => Preferences.Current.Set(FirstTimeKey, 1);

    /// <summary>1 when the game has run before.</summary>
    public static int GetFirstTime() => Preferences.Current.Get(FirstTimeKey, 0);

    /// <summary>Forgets the user's team.</summary>
    public void ResetPlayer() => battlePlayer1 = battlePlayer2 = battlePlayer3 = -1;
}
