using Coach;

/// <summary>Whole matches between brains. The bounds are wide: <c>Coach judge</c> measures over hundreds.</summary>
public sealed class BrainTests
{
    [Theory]
    [InlineData("hard", 0.7)]
    [InlineData("policy5", 0.55)]
    public void Six_players_of_one_brain_play_basketball(string brain, double leastPasses)
    {
        (BoxScore both, BoxScore second) = Judge.Compare(new Brain(brain), new Brain(brain), size: 3, matches: 2);
        both.Add(second);

        Assert.InRange(both.Per(Tally.Points, Tally.Possessions), 0.55, 1.6);
        Assert.All([Tally.AtRim, Tally.MidRange, Tally.FromArc],
            zone => Assert.InRange(both.Per(zone, Tally.Shots), 0.03, 0.8));
        Assert.InRange(both.Per(Tally.Passes, Tally.Possessions), leastPasses, 4);
        Assert.InRange(both.Per(Tally.Violations, Tally.Possessions), 0, 0.06);
        Assert.InRange(both.Per(Tally.QuickClears, Tally.Clears), 0.8, 1);
        Assert.InRange(both.Per(Tally.Reversals, Tally.PlayerSeconds), 0, 2);
        Assert.True(both[Tally.Rebounds] > 0);
        Assert.InRange(both.Per(Tally.BallsLeftLying, Tally.Possessions), 0, 0.04);
        Assert.InRange(both[Tally.VainScreens] + both[Tally.VainDives] + both[Tally.Dawdles], 0, 4);
    }

    [Theory]
    [InlineData("hard", "easy")]
    [InlineData("policy5", "policy1")]
    public void The_strongest_outscores_the_weakest(string strong, string weak)
    {
        (BoxScore hard, BoxScore easy) = Judge.Compare(new Brain(strong), new Brain(weak), size: 1, matches: 4);

        Assert.True(hard[Tally.Points] > easy[Tally.Points], $"{hard}\n{easy}");
    }

    /// <summary>
    /// He runs at the ring, shoots, and leaves every rebound to the other; he should win about half. Fewer matches say
    /// more about luck than about him.
    /// </summary>
    [Theory]
    [InlineData("duel1")]
    [InlineData("stage1")]
    [InlineData("stage2")]
    public void A_newcomer_keeps_up_in_his_first_matches(string rival)
    {
        (BoxScore newcomer, BoxScore other) = Judge.Compare(new Brain("newcomer"), new Brain(rival), size: 1, matches: 24);

        Assert.InRange(newcomer[Tally.Points] / (newcomer[Tally.Points] + other[Tally.Points]), 0.4, 0.62);
        Assert.InRange(other.Per(Tally.Made, Tally.Shots), 0.15, 0.6);
    }

    /// <summary>Who wins how many duels is for <c>Coach rank</c> to say: this notices when size or speed decides them.</summary>
    [Fact]
    public void Neither_the_small_nor_the_big_are_helpless_in_a_duel()
    {
        const int Needle = 28, Marble = 35, Anvil = 30, Kestrel = 36;
        (BoxScore small, BoxScore big) = (new(), new());
        foreach ((int one, int other) in new[] { (Needle, Anvil), (Marble, Kestrel) })
        {
            (BoxScore ofOne, BoxScore ofOther) = Judge.Duel(new Brain("hard"), one, other, duels: 6);
            small.Add(ofOne);
            big.Add(ofOther);
        }

        Assert.InRange(small[Tally.Points] / (small[Tally.Points] + big[Tally.Points]), 0.38, 0.62);
    }

    [Fact]
    public void The_goals_finish_a_match_with_baskets()
    {
        (BoxScore home, BoxScore away) = Judge.Compare(new Brain("goals"), new Brain("goals"), size: 3, matches: 1);

        Assert.True(home[Tally.Points] + away[Tally.Points] >= 4, $"{home}\n{away}");
    }
}
