/// <summary>
/// A chapter of the story. What it says of the player's progress is looked up each time that it is asked.
/// </summary>
public sealed partial class Story
{
    private const int StarsOfStage = 3;

    public int map;
    public string mapDes = "";

    /// <summary>Its number among all chapters, by which the back end knows it.</summary>
    public int part;

    /// <summary>Its number on its map, from 1.</summary>
    public int local_part;
    public List<RestrictiveCondition> restrictionConditionList = [];
    public int iconID;
    public int map_pos;
    public string title = "";
    public string name = "";
    public string desc = "";
    public int position;

    /// <summary>What its stars bring, the greatest last.</summary>
    public List<Story_StartRewads> story_startReward = [];
    public List<Story_Stage> story_stage = [];
    public SStory? finishStory;
    public bool isOpen;

    public int StageCount => story_stage.Count;

    public bool IsPassed => Progress?.FinishCount() == StageCount;

    /// <summary>Whether it is begun and not finished.</summary>
    public bool Passing => Progress is not null && !IsPassed;

    /// <summary>Whether the chapter before it is not passed; the very first asks this of itself.</summary>
    public bool NotPass
        => !(map == 1 && part == 1 ? this : ChaptersOf(map)?.Find(other => other.part == part - 1))?.IsPassed ?? true;

    public int FinishedStar => Progress?.stagelist.Sum(stage => stage.star) ?? 0;

    public int MaxStoryStar => StageCount * StarsOfStage;

    /// <summary>The stage to play next: -1 before the chapter is begun, -2 after it is passed.</summary>
    public int CurrentStage => IsPassed ? -2 : Progress?.stagelist.LastOrDefault()?.ID + 1 ?? -1;

    public bool IsReceivedAllStarReward => false;

    public bool IsReceivedLastStarReward => story_startReward is [.., { } last] && IsTaken(last);

    public bool IsEnableGetLastStarReward
        => Progress is not null && story_startReward is [.., { } last] && !IsTaken(last) && FinishedStar >= last.star;

    /// <summary>Whether any reward is not taken yet, earned or not.</summary>
    public bool IsRewardNeedReceived => !story_startReward.TrueForAll(IsTaken);

    /// <summary>Whether it lies beyond the chapter that the player has reached.</summary>
    public bool IsChapterLimited => (PublicGameData.CurrentOpenedStory?.map ?? 1) < map
        || (PublicGameData.CurrentOpenedStory?.part ?? 1) < part;

    /// <summary>Its conditions, brought up to date. One that has held once stays passed.</summary>
    public List<RestrictiveCondition> StoryLimited
    {
        get
        {
            restrictionConditionList.FindAll(Restriction).ForEach(condition => condition.pass = 1);
            return restrictionConditionList;
        }
    }

    /// <summary>Whether all its conditions are passed.</summary>
    public bool IsRestrctionRemove => StoryLimited.TrueForAll(condition => condition.pass != 0);

    public bool IsFinalStory => NextStory == this;

    /// <summary>The chapter after it, or itself.</summary>
    public Story NextStory
        => ChaptersOf(map)?.ElementAtOrDefault(local_part) ?? ChaptersOf(map + 1)?.FirstOrDefault() ?? this;

    /// <summary>The chapter before it, or itself.</summary>
    public Story PreStory
        => (local_part == 1
                ? ChaptersOf(map - 1)?.LastOrDefault()
                : ChaptersOf(map)?.ElementAtOrDefault(local_part - 2))
            ?? this;

    private SStory? Progress => ProgressOf(map, part);

    /// <summary>Whether a condition holds now.</summary>
    public bool Restriction(RestrictiveCondition condition) => condition.type switch
    {
        RestrictiveCondition.Order => !IsChapterLimited,
        RestrictiveCondition.Level => UsersDataManager.instance.playUserData.level >= condition.value,
        RestrictiveCondition.Division => UsersDataManager.instance.playUserData.max_stage is >= 1 and int best
            && best <= condition.value,
        RestrictiveCondition.Training => GlobalConfigureManager.MAX_VALUE_GAMETRAIN >= condition.value,
        _ => false,
    };

    public bool IsTaken(Story_StartRewads reward) => Progress?.IsContainStar(reward.star) == true;

    public override string ToString() => $"Map:{map},part:{mapDes},story_stage_count:";

    private static List<Story>? ChaptersOf(int map) => PublicGameData.StoryMap.GetValueOrDefault(map);

    private static SStory? ProgressOf(int map, int part)
        => PublicGameData.StoryFinishedList?.Find(progress => progress.map == map && progress.serverpart == part);

    /// <summary>Something that must hold before a chapter opens.</summary>
    public sealed class RestrictiveCondition
    {
        public const int Order = 0;
        public const int Level = 1;
        public const int Division = 2;
        public const int Training = 3;

        public int type;
        public int value;

        /// <summary>1 once it has held.</summary>
        public int pass;
    }

    /// <summary>What so many stars of a chapter bring.</summary>
    public sealed class Story_StartRewads
    {
        public int star;
        public List<RewardData> rewardList = [];
    }
}
