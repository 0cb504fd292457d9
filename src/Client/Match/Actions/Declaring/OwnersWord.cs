namespace Zanra;

/// <summary>
/// What of an action's outcome its player's own client tells a match server. Beside that he only says when, where, which way
/// and with which of the action's clips he begins, and whether he thinks that it works.
/// </summary>
[Flags]
public enum OwnersWord
{
    None = 0,

    /// <summary>Which opponent gets the ball from him, and by which action.</summary>
    Taker = 1,

    /// <summary>Whom he throws the ball to and, unless that follows from where the two stand, which recorded way it flies.</summary>
    Flight = 2,

    /// <summary>Where the ball leaves his hand, and how fast.</summary>
    Force = 4,
}
