namespace Zanra;

/// <content>The positions that players take on a court.</content>
public sealed partial class Character
{
    public enum GamePosition
    {
        C = 0,
        PF = 1,
        SF = 2,
        PG = 3,
        SG = 4,
    }
}
