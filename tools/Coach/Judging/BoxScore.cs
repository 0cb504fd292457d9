using System.Globalization;
using static Coach.Tally;

namespace Coach;

/// <summary>What one side did, in one match or in many together.</summary>
public sealed class BoxScore
{
    private double[] _counts = new double[Enum.GetValues<Tally>().Length];

    public double this[Tally what]
    {
        get => _counts[(int)what];
        set => _counts[(int)what] = value;
    }

    /// <summary>Reads what <see cref="Write"/> wrote.</summary>
    public static BoxScore Read(string line)
        => new()
        {
            _counts = Array.ConvertAll(line.Split(' '), count => double.Parse(count, CultureInfo.InvariantCulture)),
        };

    /// <summary>How many of one thing there are to each of another.</summary>
    public double Per(Tally what, Tally each) => this[what] / Math.Max(1, this[each]);

    public void Add(BoxScore other)
    {
        for (int i = 0; i < _counts.Length; i++)
        {
            _counts[i] += other._counts[i];
        }
    }

    public string Write()
        => string.Join(' ', _counts.Select(count => count.ToString("R", CultureInfo.InvariantCulture)));

    public override string ToString() => $"""
        won {Per(Wins, Matches):0%}, {Per(Points, Matches):0.0} points a match, {Per(Points, Possessions):0.00} a ball
          shots: {Per(Made, Shots):0%} made; {Listed(Shots, "0%", AtRim, MidRange, FromArc, TooFar, Marked)}
          played {Per(Played, Seconds):0%} of the time, {Per(Made, Matches):0.0} baskets a match
          the ball for {Per(Held, Matches):0} s a match, {Listed(Matches, "0.0", Shots, Possessions, Regained)}
          a shot after {Per(Clock, Shots):0.0} s, within three {Per(Hasty, Shots):0%}
          a possession: {Listed(Possessions, "0.00", Passes, LostBalls, Violations)}
          a match: {Listed(Matches, "0.0", Rebounds, Blocks, Steals, Drives, PostUps, Screens, SpecialMoves)}
          in vain: {Listed(Matches, "0.0", VainScreens, VainDives, Dawdles)}
          the busiest shooter {Per(OfBusiestShooter, Shots):0%}; cleared in 4 s {Per(QuickClears, Clears):0%}
          two defenders within 1.3 m {Per(Bunched, Defended):0%}, not facing a near man {Per(Blind, Guarded):0%}
          balls left lying {this[BallsLeftLying]}; reversals a player and second {Per(Reversals, PlayerSeconds):0.00}
        """;

    private string Listed(Tally each, string format, params Tally[] things)
        => string.Join(", ", things.Select(what => $"{what} {Per(what, each).ToString(format)}"));
}
