namespace Sideline;

/// <summary>Where the children of a row or column stand when they leave room that none of them grows into.</summary>
public enum Pack
{
    /// <summary>At the left or the top.</summary>
    Start = 0,

    /// <summary>In the middle.</summary>
    Centre = 1,

    /// <summary>At the right or the bottom.</summary>
    End = 2,
}
