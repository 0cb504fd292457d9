namespace Zanra;

/// <summary>Where the stick points, seen from a player who looks at the rim.</summary>
public enum StickSector
{
    /// <summary>The stick rests, or lies exactly on one of the three borders that belong to no sector.</summary>
    None,
    TowardRim,
    Left,
    Right,
    AwayFromRim,
}
