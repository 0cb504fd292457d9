/// <content>Counters, marks and times that last until the next reply names them.</content>
public sealed partial class UsersDataManager
{
    /// <summary>The account at the platform's own login, where that is used.</summary>
    [OfEverybody]
    public static string? sdkUID;

    [OfEverybody]
    public static string? pushDevId, oldSdkUID, sdkOriginUID, sessionID, sdk_ver, deviceid;
    public static int friendMaxCount = 50;
    public static ShopData? shopData;
    public static int goodType;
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
    public static List<RewardData> EXPBOOK = [];
    public static int quest_get_box;

    /// <summary>The steps of the tutorial that are done.</summary>
    public static List<int> GuideIDList = [];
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
    public static int newMailCount;
    public static int newFriendCount;
    public static int newNoteCount;
    public static bool IsInviteFriendNewMark;
    public static long create_dt;
    public static long levelChange_dt;
    public static List<AdvanceTrainingData> advancelist = [];
    public static int UserWeekActiveNum;
    public static int UserDailyActiveNum;
    public static List<int> ReceivedWeekBox = [];
    public static List<int> ReceivedDayBox = [];
    public static bool IsLogoShowFirst = true;
    public static List<QuestData> questList = [];

    /// <summary>The characters that the shop offers.</summary>
    public static List<ShopBaseInfo> playerInfoList = [];
    public static List<ShopBaseInfo> skinInfoList = [];
    public static List<ShopBaseInfo> recommendInfoList = [];
    public static List<ShopBaseInfo> toolInfoList = [];
    public static List<ShopBaseInfo> gooodInfoList = [];

    /// <summary>The share of rewards that the account's credit leaves it.</summary>
    public static float creditRewardRatio = 1;

    /// <summary>The least credit for ranked matches.</summary>
    public static int rankGameRatioScore;

    /// <summary>The least credit for three on three against people.</summary>
    public static int pvp3v3RatioScore;

    /// <summary>What the back end offers everybody.</summary>
    [OfEverybody]
    public static bool openShare, openFriend;
    public static bool isGetAnnouncementInfo;

    // The marks for something new: 1 shows one.
    public static int IsShowPlayerNew;
    public static int IsShowActivityNew;
    public static int IsShowActivityLoginNew;
    public static int IsShowActivityLevelNew;
    public static int IsShowActivityWinNew;
    public static int IsShowActivityTimeLimitedNew;
    public static int IsShowActivityQuestionnaireNew;
    public static int IsShowActivityFeedbackNew;
    public static int IsShowActivityGiftCode;
    public static int IsShowActivityInviteFriend;
    public static int IsShowActivityRechargeRefund;
    public static int IsShowActivityWebViewNew;
    public static int IsShowActivityTotalChargeNew;
    public static int IsShowActivityTotalComsumptionNew;
    public static int IsShowAchievementNew;
    public static int IsShowQuestNew;
    public static int IsShowActivityProfitLoginNew;
    public static int IsShowActivityPuzzleDrawNew;
    public static bool IsShowClubApply;
    public static bool IsShowClubLog;

    /// <summary>The skin on the account's own profile.</summary>
    public static int ShowUserInfoCharacterID = DefaultLobbySkin;
}
