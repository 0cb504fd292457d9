using Coach;

/// <summary>Whole matches between brains. The bounds are wide: <c>Coach judge</c> measures over hundreds.</summary>
public sealed class BrainTests
{
    [Fact]
    public void Six_players_under_the_hard_tree_play_basketball()
    {
        (BoxScore both, BoxScore second) = Judge.Compare(new Brain("hard"), new Brain("hard"), size: 3, matches: 3);
        both.Add(second);

        Assert.InRange(both.Per(Tally.Points, Tally.Possessions), 0.55, 1.6);
        Assert.All([Tally.AtRim, Tally.MidRange, Tally.FromArc], zone => Assert.InRange(both.Per(zone, Tally.Shots), 0.03, 0.8));
        Assert.InRange(both.Per(Tally.Passes, Tally.Possessions), 0.7, 4);
        Assert.InRange(both.Per(Tally.Violations, Tally.Possessions), 0, 0.06);
        Assert.InRange(both.Per(Tally.QuickClears, Tally.Clears), 0.8, 1);
        Assert.InRange(both.Per(Tally.Reversals, Tally.PlayerSeconds), 0, 2);
        Assert.True(both[Tally.Rebounds] > 0);
        Assert.Equal(0, both[Tally.BallsLeftLying]);
    }

    [Fact]
    public void The_hard_tree_outscores_the_easy_one()
    {
        (BoxScore hard, BoxScore easy) = Judge.Compare(new Brain("hard"), new Brain("easy"), size: 1, matches: 4);

        Assert.True(hard[Tally.Points] > easy[Tally.Points], $"{hard}\n{easy}");
    }

    [Fact]
    public void The_goals_finish_a_match_with_baskets()
    {
        (BoxScore home, BoxScore away) = Judge.Compare(new Brain("goals"), new Brain("goals"), size: 3, matches: 1);

        Assert.True(home[Tally.Points] + away[Tally.Points] >= 4, $"{home}\n{away}");
    }
}
