namespace Zanra;

/// <summary>What the policy holds in one frame: the stick, on the court's axes, and at most one button.</summary>
public readonly record struct RLKeySet(float X, float Z, int CommandIndex)
{
    public const int NoButton = -1;
    public const int Triangle = 0;
    public const int Circle = 1;
    public const int Cross = 2;
    public const int Rectangle = 3;
    public const int Vimor = 4;

    public static RLKeySet Blank => new(0, 0, NoButton);
}
