/// <summary>What the front end has chosen for the coming match, and which features the back end has closed.</summary>
[OfAccount]
public static partial class CommonData
{
    [OfEverybody]
    public static bool isInit;
    public static ZanraLobby2Game.GameMode gameMode = ZanraLobby2Game.GameMode.SINGLE_1ON1;

    /// <summary>The position chosen for the coming match.</summary>
    public static ZanraLobby2Game.SelectPro gameSelectPro;
    public static ZanraLobby2Game.StoryGameMode storyGameMode;
    public static StoryPartState storyPartState;
    public static StoryStageState StoryStageState;
    public static GuideFightMode guideMode;

    /// <summary>The stage of the story that is being played.</summary>
    public static Story.Story_Stage? story_stage;

    /// <summary>What each kind of task for a star says, the first kind first.</summary>
    [OfEverybody]
    public static List<string> storyStarConditionDescriptions = [];

    /// <summary>The scene of the story match being played.</summary>
    public static int storyScenceID;
    public static int storySection;
    public static int storyID;

    /// <summary>The scene of the coming match; 0 outside the story.</summary>
    public static int scenceID;

    /// <summary>Whether models and icons are loaded across frames.</summary>
    public static bool isAssetLoad = true;

    /// <summary>The tags of the features that are CLOSED.</summary>
    [OfEverybody]
    public static List<int> FunTag = [];

    /// <summary>The user's runes, which help his whole team in the coming match.</summary>
    public static List<ZanraLobby2Game.RuneDetailInfo> c_crestlist = [];
    public static int Tutorial_AI_ScenceID;
    [OfEverybody]
    public static string? version;

    /// <summary>Whether the player waits in a queue.</summary>
    public static bool IsMathching => !MatchManager.IsEmpty() && MatchManager.IsMatching;

    /// <summary>Whether a feature is closed.</summary>
    public static bool FindFunTag(FunTag tag) => FindFunTag((int)tag);

    /// <summary>Whether the feature of a tag is closed. That of tag 0 never is, and the tools' are to every player.</summary>
    public static bool FindFunTag(int tag)
        => tag != 0 && (FunTag.Contains(tag) || (DeveloperMode.Owns((FunTag)tag) && !DeveloperMode.IsOn));
}
