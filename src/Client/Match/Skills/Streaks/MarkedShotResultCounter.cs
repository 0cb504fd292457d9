namespace Zanra;

/// <summary>
/// Each made shot under a mark makes the next one less likely, until the streak is too long to be held against.
/// </summary>
public sealed class MarkedShotResultCounter : ResultCounter
{
    private const int Longest = 10;

    public override float Weigh(float percent)
        => resultCount < Longest ? percent * (Longest - resultCount) / Longest : percent;
}
