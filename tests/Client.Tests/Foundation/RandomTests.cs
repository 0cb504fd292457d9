/*
 * Checks the random picks: how often they fall on an index, what they leave behind, and what they
 * give for empty input. The engine is there for each test and is disposed after it.
 */
using Sideline;

public sealed class RandomTests : IDisposable
{
    private readonly Engine _engine = new();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Weights_decide_how_often_an_index_comes()
    {
        int[] capped = new int[3];
        int[] free = new int[3];
        for (int i = 0; i < 20_000; i++)
        {
            capped[RandomEx.Range([80, 80])]++;
            free[RandomEx.FixedRange([150, 0, 50])]++;
        }

        // Range works in percent: 80 and 80 leave only 20 for the second. FixedRange divides by
        // the total, so 150 of 200 gives 0.75.
        Assert.Equal(0.8, capped[0] / 20_000.0, 0.02);
        Assert.Equal(0.75, free[0] / 20_000.0, 0.02);
        Assert.Equal(0, free[1]);
    }

    [Fact]
    public void A_pick_leaves_running_sums_behind_and_no_weights_give_no_index()
    {
        float[] weights = [0, 30, 70];
        int picked = RandomEx.Range(weights);
        // Range adds up the weights in the caller's own array as far as the picked index, so the
        // array cannot be used again as weights.
        Assert.Equal(picked == 1 ? [0, 30, 70] : [0, 30, 100], weights);
        // When nothing can be picked the result is the length, which is no valid index.
        Assert.Equal((2, 0), (RandomEx.Range([0, 0]), RandomEx.Range([])));
    }

    [Fact]
    public void Every_chance_takes_one_draw()
    {
        ulong Next(float percent)
        {
            Chance.Play.Seed(5);
            RandomEx.Percent(percent);
            return Chance.Play.NextBits();
        }

        // From the same seed the next bits agree, so even a chance of 0 uses up a draw and later
        // results do not shift.
        Assert.Equal(Next(50), Next(0));
        Assert.All(Enumerable.Range(0, 100), _ => Assert.True(RandomEx.Percent(100) && !RandomEx.Percent(0)));
        Assert.All(Enumerable.Range(0, 100), _ => Assert.Equal(1, RandomEx.SelectNewIndex(["a", "b"], 0)));
        Assert.Equal((0, null, 0),
            (RandomEx.Select(new List<int>()), RandomEx.Select(Array.Empty<string>()),
                RandomEx.SelectNewIndex(["a"], 0)));
    }
}
