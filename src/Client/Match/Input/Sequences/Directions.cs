namespace Zanra;

/// <summary>Where a stick points as seen toward the rim, numbered like a keypad.</summary>
public enum Directions
{
    CENTER = 0,
    DOWNLEFT = 1,
    DOWN = 2,
    DOWNRIGHT = 3,
    LEFT = 4,
    RIGHT = 6,
    UPLEFT = 7,
    UP = 8,
    UPRIGHT = 9,
}
