namespace Zanra;

/// <summary>The emoticons of the computer's players, which travel under these names.</summary>
public enum AIEmotionType
{
    NONE = 0,
    cool = 1,
    smile = 2,
    love = 3,
    sad = 4,
    embarrassed = 5,
    thumbsUp = 6,
}
