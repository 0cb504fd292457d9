namespace Coach;

/// <summary>What one side did, in one match or in many together.</summary>
public sealed class BoxScore
{
    private readonly double[] _counts = new double[Enum.GetValues<Tally>().Length];

    public double this[Tally what]
    {
        get => _counts[(int)what];
        set => _counts[(int)what] = value;
    }

    /// <summary>How many of one thing there are to each of another.</summary>
    public double Per(Tally what, Tally each) => this[what] / Math.Max(1, this[each]);

    public void Add(BoxScore other)
    {
        for (int i = 0; i < _counts.Length; i++)
        {
            _counts[i] += other._counts[i];
        }
    }

    public override string ToString() => $"""
        won {Per(Tally.Wins, Tally.Matches):0%}, {Per(Tally.Points, Tally.Matches):0.0} points a match, {Per(Tally.Points, Tally.Possessions):0.00} a possession
          shots: {Per(Tally.Made, Tally.Shots):0%} made; rim {Per(Tally.AtRim, Tally.Shots):0%}, mid range {Per(Tally.MidRange, Tally.Shots):0%}, arc {Per(Tally.FromArc, Tally.Shots):0%}, too far {Per(Tally.TooFar, Tally.Shots):0.0%}; marked {Per(Tally.Marked, Tally.Shots):0%}; the busiest shooter {Per(Tally.OfBusiestShooter, Tally.Shots):0%}
          in 100 possessions: {100 * Per(Tally.Passes, Tally.Possessions):0} passes, {100 * Per(Tally.LostBalls, Tally.Possessions):0.0} lost balls, {100 * Per(Tally.Violations, Tally.Possessions):0.0} shot-clock violations
          a match: {Per(Tally.Rebounds, Tally.Matches):0.0} rebounds, {Per(Tally.Blocks, Tally.Matches):0.0} blocks, {Per(Tally.Steals, Tally.Matches):0.0} steals, {Per(Tally.Drives, Tally.Matches):0.0} drives, {Per(Tally.PostUps, Tally.Matches):0.0} post-ups, {Per(Tally.Screens, Tally.Matches):0.0} screens, {Per(Tally.SpecialMoves, Tally.Matches):0.0} special moves
          cleared in 4 s: {Per(Tally.QuickClears, Tally.Clears):0%}; balls left lying: {this[Tally.BallsLeftLying]}; reversals a player and second: {Per(Tally.Reversals, Tally.PlayerSeconds):0.00}
        """;
}
