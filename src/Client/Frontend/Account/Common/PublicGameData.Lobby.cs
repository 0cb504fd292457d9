/// <content>What the lobby's screens keep between two visits.</content>
public static partial class PublicGameData
{
    /// <summary>What the banner has yet to show.</summary>
    public static List<GameMarquee.MarqueeInfo> noticeList = [];

    /// <summary>Every top bar that lives.</summary>
    public static List<TopMain> TopMainList = [];

    public static List<QuestData> localQuestList = [];
    public static List<ZanraQuestData> questDataList = [];
    public static List<ZanraQuestData> questServerDataList = [];
    public static List<ZanraQuestWeekBOX> WeekDataList = [];
    public static List<ZanraQuestDayBox> DayDataList = [];
    public static List<QuestReward>? questRewardList;

    /// <summary>What the first in the duels of a position get, as the contest has last shown it.</summary>
    [OfAccount]
    public static List<StrongestRankRewardData> strongestRankRewardDataList = [];

    public static List<StrongestRankRewardData> strongestRankRewardPercentDataList = [];
    public static List<StrongestOpenTime> strongestOpenTimeList = [];

    /// <summary>All things that can lie in a bag.</summary>
    public static List<BackPackData> bpdataList = [];

    /// <summary>All accessories that characters can wear.</summary>
    public static List<PlayerAccessoryData> paDataList = [];
    public static readonly Dictionary<int, List<RewardData>> guideReward = [];

    /// <summary>The chapters of the story, by map.</summary>
    public static Dictionary<int, List<Story>> StoryMap = [];
    public static Story? CurrentOpenedStory;
    public static Story.Story_Stage? CurrentOpenedStoryStage;
    public static List<Story>? StoryList;

    /// <summary>How far the account has come in each chapter.</summary>
    public static List<SStory>? StoryFinishedList;

    /// <summary>The forward whom a new player is offered.</summary>
    public static StoryRoll? FRoll;

    /// <summary>The guard whom a new player is offered.</summary>
    public static StoryRoll? GRoll;

    /// <summary>The centre whom a new player is offered.</summary>
    public static StoryRoll? CRoll;
    public static int isTransfer;
    public static int iconid1;
    public static int iconid2;
    public static int firstGameRewardNum;
    public static int GoIntoPart = -1;

    /// <summary>The character whose skills are shown.</summary>
    public static int SkillCharacterID = -1;

    /// <summary>An owned character who was drawn once; 0 before that.</summary>
    public static int random_chraracterModule;
    public static int WinRewardTotal = 5;

    // What the latest pushes about friends said.
    public static int del_uid;
    public static int agree_friend_uid;
    public static int change_name_uid;
    public static string? change_name;
    public static bool isGetOffLineNum;

    // Kept for scripts, which reach them by name.
    public static int crest_page = 1;
    public static bool isHeroThemeUnlocked;
    public static int isWorldUnlocked;
    public static bool isNewWorldUnlocked;
    public static int playThemeindex = 1;
    public static string ShareImageStr = "";
    public static float SwingRate = 50;
    public static float SwingCloser = 1;
    public static float SwingLenght = 1;
    public static long chatleftTime;
    public static int OffLineNum;
    public static bool isGetGuildOffLine;
    public static long ActivityLeftTime;
    public static StudySkillData? current_StudySillData;

    public static BackPackData? GetBackpackDataByID(int id) => bpdataList.Find(item => item.id == id);

    public static PlayerAccessoryData? GetPlayerAccessoryDataByID(int characterID, int id)
        => paDataList.Find(accessory => accessory.Character_id == characterID && accessory.item_id == id);

    /// <summary>Queues something for the banner. The back end's notices go ahead of what players have to say.</summary>
    public static void addNotice(GameMarquee.MarqueeInfo info) => noticeList.Insert(
        info.type == GameMarquee.MarqueeInfo.Horn
            ? noticeList.Count
            : noticeList.Count(each => each.type == GameMarquee.MarqueeInfo.Notice),
        info);

    /// <summary>Forgets notices, rewards and the progress in the story.</summary>
    public static void Clear()
    {
        noticeList = [];
        strongestRankRewardDataList = [];
        strongestRankRewardPercentDataList = [];
        strongestOpenTimeList = [];
        StoryList = null;
        StoryFinishedList = null;
        questRewardList = null;
        isTransfer = iconid1 = iconid2 = firstGameRewardNum = GoIntoPart = -1;
    }
}
