namespace Zanra;

/// <summary>How well the policy plays in one situation.</summary>
/// <param name="delay">So many decisions late a choice is played.</param>
/// <param name="ignore">For so many further decisions the player keeps running the way that he chose.</param>
/// <param name="gaussianMean">By so many metres he is wrong about where he stands, on average.</param>
/// <param name="gaussianError">The spread of that error; without one there is no error.</param>
/// <param name="level">1 plays the best action, 2 the second best, and so on.</param>
public readonly record struct RLConfigItemSub(int delay, int ignore, float gaussianMean, float gaussianError, int level)
{
    public static RLConfigItemSub defaultItem => new(0, 0, 0, 0, 1);
}
