/// <content>Counters, marks and times that last until the next reply names them.</content>
public sealed partial class UsersDataManager
{
    public static string? pushDevId;
    public static string? oldSdkUID;

    /// <summary>The account at the platform's own login, where that is used.</summary>
    public static string? sdkUID;
    public static string? sdkOriginUID;
    public static string? sessionID;
    public static string? sdk_ver;
    public static string? deviceid;
    public static int friendMaxCount = 50;
    public static ShopData? shopData;
    public static int goodType;
    [OfAccount]
    public static int ShopVersion = -1;
    public static int shopTabIndex;

    /// <summary>The key of the match against the computer that is being played.</summary>
    public static int battleKey;
    public static int regularLevel;
    public static int Friend_regularLevel;

    /// <summary>Not 0 once the account has chosen its first character.</summary>
    public static int isInit;
    public static int story_init_role_id;
    public static int strongestRank__C;
    public static int strongestRank__PF;
    public static int strongestRank__SF;
    public static int strongestRank__PG;
    public static int strongestRank__SG;

    [OfAccount]
    public static GameRankUser? rankUser;

    /// <summary>The stage of the ladder. Each "last" value is the one before the latest change.</summary>
    public static int stage;
    public static int laststage;
    public static int upgradeStatus;
    public static int lastUpgradeStatus;
    public static int stageStar;
    public static int lastStageStar;

    /// <summary>The score that a run of wins adds.</summary>
    public static int winAddition;

    /// <summary>When the ranked season begins, in milliseconds.</summary>
    public static long start;

    /// <summary>When the ranked season ends, in milliseconds.</summary>
    public static long end;

    /// <summary>The account's rank in the season before.</summary>
    public static int last_rank;
    public static int seasonID;

    public static int lastTrainItemLevel;

    // With so many fitting skills a character's grades are at their best. He has five slots.
    public static int skillTypeCount1 = 5;
    public static int skillTypeCount2 = 4;
    public static int skillBaseValue = 40;
    public static int skillMinBaseValue = -20;
    public static int skillAttack = 10;
    public static int skillDefence = 10;
    public static int skillPoint = 20;
    public static string clientVersion = "";

    /// <summary>The computer's characters in the coming match.</summary>
    public static int enemyId1;
    public static int enemyId2;
    public static int enemyId3;

    /// <summary>The second at which the owned characters were last named.</summary>
    public static long SkinNowDt;
    [OfAccount]
    public static List<RewardData> EXPBOOK = [];
    public static int quest_get_box;

    /// <summary>The steps of the tutorial that are done.</summary>
    [OfAccount]
    public static List<int> GuideIDList = [];
    [OfAccount]
    public static List<int> GuideIDListServer = [];

    /// <summary>
    /// The server's clock in seconds. Whatever runs out is compared with this, never with the device's.
    /// </summary>
    public static long now_dt;
    public static long login_dt;

    /// <summary>The day of the game, which begins when the back end's does.</summary>
    internal static DateTime Today => TimeManager.GetConvertTime(now_dt).Date;

    /// <summary>How many matches still give twice the coins.</summary>
    public static int double_coint_count;

    /// <summary>Until which second matches give twice the coins.</summary>
    public static long double_coint_dt;
    public static int double_exp_count;
    public static long double_exp_dt;
    [OfAccount]
    public static int newMailCount;
    [OfAccount]
    public static int newFriendCount;
    [OfAccount]
    public static int newNoteCount;
    [OfAccount]
    public static bool IsInviteFriendNewMark;
    public static long create_dt;
    public static long levelChange_dt;
    [OfAccount]
    public static List<AdvanceTrainingData> advancelist = [];
    public static int UserWeekActiveNum;
    public static int UserDailyActiveNum;
    public static List<int> ReceivedWeekBox = [];
    public static List<int> ReceivedDayBox = [];
    public static bool IsLogoShowFirst = true;
    [OfAccount]
    public static List<QuestData> questList = [];

    /// <summary>The characters that the shop offers.</summary>
    [OfAccount]
    public static List<ShopBaseInfo> playerInfoList = [];
    [OfAccount]
    public static List<ShopBaseInfo> skinInfoList = [];
    [OfAccount]
    public static List<ShopBaseInfo> recommendInfoList = [];
    [OfAccount]
    public static List<ShopBaseInfo> toolInfoList = [];
    [OfAccount]
    public static List<ShopBaseInfo> gooodInfoList = [];

    /// <summary>The share of rewards that the account's credit leaves it.</summary>
    public static float creditRewardRatio = 1;

    /// <summary>The least credit for ranked matches.</summary>
    public static int rankGameRatioScore;

    /// <summary>The least credit for three on three against people.</summary>
    public static int pvp3v3RatioScore;
    public static bool openShare;
    public static bool openFriend;
    public static bool isGetAnnouncementInfo;

    // The marks for something new: 1 shows one.
    [OfAccount]
    public static int IsShowPlayerNew;
    [OfAccount]
    public static int IsShowActivityNew;
    [OfAccount]
    public static int IsShowActivityLoginNew;
    [OfAccount]
    public static int IsShowActivityLevelNew;
    [OfAccount]
    public static int IsShowActivityWinNew;
    [OfAccount]
    public static int IsShowActivityTimeLimitedNew;
    [OfAccount]
    public static int IsShowActivityQuestionnaireNew;
    [OfAccount]
    public static int IsShowActivityFeedbackNew;
    [OfAccount]
    public static int IsShowActivityGiftCode;
    [OfAccount]
    public static int IsShowActivityInviteFriend;
    [OfAccount]
    public static int IsShowActivityRechargeRefund;
    [OfAccount]
    public static int IsShowActivityWebViewNew;
    [OfAccount]
    public static int IsShowActivityTotalChargeNew;
    [OfAccount]
    public static int IsShowActivityTotalComsumptionNew;
    [OfAccount]
    public static int IsShowAchievementNew;
    [OfAccount]
    public static int IsShowQuestNew;
    [OfAccount]
    public static int IsShowActivityProfitLoginNew;
    [OfAccount]
    public static int IsShowActivityPuzzleDrawNew;
    [OfAccount]
    public static bool IsShowClubApply;
    [OfAccount]
    public static bool IsShowClubLog;

    /// <summary>The skin on the account's own profile.</summary>
    public static int ShowUserInfoCharacterID = DefaultLobbySkin;
}
