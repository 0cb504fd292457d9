namespace Config;

/// <summary>The positions as records number them.</summary>
public enum CharacterPosition
{
    SF = 0,
    C = 1,
    PG = 2,
    SG = 3,
    PF = 4,
}
