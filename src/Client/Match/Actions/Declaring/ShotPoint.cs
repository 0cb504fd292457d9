namespace Zanra;

/// <summary>A place of a shot, as its record and its clip give it.</summary>
public enum ShotPoint
{
    /// <summary>Where the shooter stands when he begins.</summary>
    Feet,

    /// <summary>Where the ball leaves his hand.</summary>
    Hand,

    /// <summary>
    /// Where he leaves the floor; in a clip without a jump, where he is when the ball leaves his hand.
    /// </summary>
    Jump,
}
