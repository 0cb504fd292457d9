public sealed partial class ZanraLobby2Game
{
    /// <summary>Two people each lead a whole team. The match alone has a name for it; the AI's configuration says 15.</summary>
    public const GameMode TeamControl = (GameMode)Zanra.GameMode.MULTI_3ON3_TEAMCONTROL;

    /// <summary>The kinds of match. The names are also text keys of the AI's configuration.</summary>
    public enum GameMode
    {
        NONE = -1,
        SINGLE_1ON1 = 0,
        SINGLE_2ON2 = 1,
        SINGLE_3ON3 = 2,
        MULTI_1ON1 = 3,
        MULTI_2ON2 = 4,
        MULTI_2ON2_AI2 = 5,
        MULTI_3ON3_AI0 = 6,
        MULTI_3ON3_AI2 = 7,
        MULTI_3ON3_AI4 = 8,
        ROSTER = 9,
        FREE = 10,
        REPLAY = 11,
        TRAINING = 12,
        TUTORIAL = 13,
        BASIC_TRAINING = 14,
    }

    /// <summary>Who plays a character.</summary>
    public enum CharacterType
    {
        USER_ORIGINAL = 1,
        USER_REMOTE = 2,
        AI_ORIGINAL = 3,
        AI_REMOTE = 4,
    }

    /// <summary>The size of a story fight.</summary>
    public enum StoryGameMode
    {
        None = 0,
        StoryGame_One = 1,
        StoryGame_Two = 2,
        StoryGame_Three = 3,
    }

    /// <summary>The court position chosen for a mode.</summary>
    public enum SelectPro
    {
        C = 0,
        PF = 1,
        SF = 2,
        PG = 3,
        SG = 4,
        None = 5,
    }
}
