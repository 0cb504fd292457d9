using System.Globalization;
using Zanra;

namespace Coach;

/// <summary>A match that is to be played, and that a line of text can describe to another process.</summary>
/// <param name="Seed">The same seed gives the same match.</param>
/// <param name="Players">The characters of the first side, then as many of the second.</param>
/// <param name="Home">Who plays the first side.</param>
/// <param name="Away">Who plays the second.</param>
/// <param name="Length">How many matches it counts for: it is played without a pause between them.</param>
internal sealed record Fixture(ulong Seed, int[] Players, Brain Home, Brain Away, int Length = 1)
{
    private const char Between = '\t';

    public static Fixture Parse(string line)
        => line.Split(Between) is [string seed, string players, string home, string away, string length]
            ? new Fixture(ulong.Parse(seed, CultureInfo.InvariantCulture),
                Array.ConvertAll(players.Split(' '), player => int.Parse(player, CultureInfo.InvariantCulture)),
                Brain.Named(home), Brain.Named(away), int.Parse(length, CultureInfo.InvariantCulture))
            : throw new FormatException($"\"{line}\" is no fixture.");

    /// <summary>What each side did.</summary>
    public BoxScore[] Play()
    {
        using Bout bout = new(Seed, Players, Home, Away, Length * GameTime.MATCH_DURATION);
        return bout.Play();
    }

    public override string ToString()
        => string.Join(Between,
            Seed, string.Join(' ', Players), Home.Source ?? Home.Name, Away.Source ?? Away.Name, Length);
}
