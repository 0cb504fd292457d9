namespace Zanra;

/// <summary>
/// From the second made three on, each makes the next one less likely, until the streak is too long to be held against.
/// </summary>
public sealed class ThreepointShotResultCounter : ResultCounter
{
    private const int Longest = 11;

    public override float Weigh(float percent)
        => resultCount is > 1 and < Longest ? percent * (Longest - resultCount) / (Longest - 1) : percent;
}
