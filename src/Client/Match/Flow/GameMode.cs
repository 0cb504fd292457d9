namespace Zanra;

/// <summary>The kind of match, as the match sees it.</summary>
public enum GameMode
{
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
    MULTI_3ON3_TEAMCONTROL = 15,
}
