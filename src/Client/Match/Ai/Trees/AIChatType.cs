namespace Zanra;

/// <summary>The phrases of the computer's players; the text of number n has the key AICHATTYPE_n.</summary>
public enum AIChatType
{
    None = 0,
    Good1 = 1,
    Good2 = 2,
    Good3 = 3,
    Good4 = 4,
    Good5 = 5,
    Good6 = 6,
    Bad1 = 7,
    Bad2 = 8,
    Bad3 = 9,
    Bad4 = 10,
    Bad5 = 11,
    Bad6 = 12,
}
