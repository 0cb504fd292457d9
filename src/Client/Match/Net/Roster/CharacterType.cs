namespace Zanra;

/// <summary>Who controls a character, and whether this client simulates it or replays what it hears of it.</summary>
public enum CharacterType
{
    /// <summary>The user's own character.</summary>
    USER_ORIGINAL = 1,

    /// <summary>Another human's character, replayed from the network.</summary>
    USER_REMOTE = 2,

    /// <summary>A computer player simulated here.</summary>
    AI_ORIGINAL = 3,

    /// <summary>A computer player simulated elsewhere.</summary>
    AI_REMOTE = 4,

    /// <summary>A training opponent, simulated here.</summary>
    AI_TRAINING = 5,
}
