namespace Zanra;

/// <summary>What the match's rules ask about the kind of match, in place of the hand-off record.</summary>
public static class GameModeHelper
{
    public static GameMode currentMode => (GameMode)ZanraLobby2Game.Instance.gameMode;

    /// <summary>This client is the match's authority.</summary>
    public static bool singlePlay
        => currentMode is GameMode.SINGLE_1ON1 or GameMode.SINGLE_2ON2 or GameMode.SINGLE_3ON3 or GameMode.ROSTER
            || isNotMainMode
            || ZanraLobby2Game.Instance.replay;

    /// <summary>Nobody but the user plays, so the match can wait for him. A replay is watched, and goes on.</summary>
    public static bool isAlone => singlePlay && !ZanraLobby2Game.Instance.replay && !isMatchServer;

    /// <summary>
    /// This process is a match server: it plays a network match without a user, and is its authority.
    /// </summary>
    public static bool isMatchServer { get; set; }

    /// <summary>
    /// Outcomes are rolled, counted and asked of the ball here. Movement, animation and sending ask
    /// <see cref="singlePlay"/> instead: in those a match server is like a client.
    /// </summary>
    public static bool decides => isMatchServer || singlePlay;

    /// <summary>Whether this is the tutorial or a training rather than a match.</summary>
    public static bool isNotMainMode => isTutorial || isTraining || isBasicTraining;

    public static bool isTutorial => currentMode == GameMode.TUTORIAL;

    public static bool isTraining => currentMode == GameMode.TRAINING;

    public static bool isBasicTraining => currentMode == GameMode.BASIC_TRAINING;

    public static bool isStoryMode => CommonData.storyGameMode != ZanraLobby2Game.StoryGameMode.None;

    public static bool isTeamControl => currentMode == GameMode.MULTI_3ON3_TEAMCONTROL;

    public static bool isTeamControlOpen => VersionControl.CheckVersion(VersionControlEnum.TEAM_CONTROL);

    public static void SetGameMode(GameMode mode)
        => ZanraLobby2Game.Instance.gameMode = (ZanraLobby2Game.GameMode)mode;

    public static int GetCharacterCount() => currentMode switch
    {
        GameMode.SINGLE_1ON1 or GameMode.MULTI_1ON1 => 2,
        GameMode.SINGLE_2ON2 or GameMode.MULTI_2ON2 => 4,
        GameMode.SINGLE_3ON3 or GameMode.MULTI_3ON3_AI0 or GameMode.MULTI_3ON3_AI2 or GameMode.MULTI_3ON3_AI4
            or GameMode.ROSTER or GameMode.MULTI_3ON3_TEAMCONTROL => 6,
        _ => 0,
    };

    public static int GetAICount() => currentMode switch
    {
        GameMode.SINGLE_1ON1 => 1,
        GameMode.MULTI_3ON3_AI2 => 2,
        GameMode.SINGLE_2ON2 => 3,
        GameMode.MULTI_3ON3_AI4 or GameMode.MULTI_3ON3_TEAMCONTROL => 4,
        GameMode.SINGLE_3ON3 => 5,
        _ => 0,
    };

    public static int GetSelectableCharacterCount() => currentMode switch
    {
        GameMode.SINGLE_1ON1 or GameMode.MULTI_1ON1 or GameMode.MULTI_2ON2 or GameMode.MULTI_3ON3_AI0
            or GameMode.MULTI_3ON3_AI2 => 1,
        GameMode.SINGLE_2ON2 => 2,
        GameMode.SINGLE_3ON3 or GameMode.MULTI_3ON3_AI4 or GameMode.ROSTER or GameMode.MULTI_3ON3_TEAMCONTROL => 3,
        _ => 0,
    };
}
