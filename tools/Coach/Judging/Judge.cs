using BackEnd;
using Sideline;

namespace Coach;

/// <summary>Lets two brains play each other, fairly: every line-up twice, with the sides swapped.</summary>
public static class Judge
{
    /// <summary>The guards, the big men and the forwards of the roster.</summary>
    private static readonly int[][] s_kinds = [PlayersAt("PG", "SG"), PlayersAt("C", "PF"), PlayersAt("SF")];

    private static int[] Everybody => [.. s_kinds.SelectMany(kind => kind)];

    /// <summary>The box scores of the first brain and of the second, over so many matches of so many a side.</summary>
    public static (BoxScore First, BoxScore Second) Compare(
        Brain first, Brain second, int size, int matches, ulong seed = 1, int workers = 0)
    {
        int[][] pairings = first.IsPerson ? second.Pairings() : [];
        Fixture[] fixtures =
        [
            .. Enumerable.Range(0, matches).Select(match => first.IsPerson
                ? new Fixture(seed + (ulong)match, pairings[match % pairings.Length], first, second)
                : new Fixture(
                    seed + (ulong)match, LineUp(size, new Chance(seed + (ulong)(match / 2))),
                    match % 2 == 0 ? first : second, match % 2 == 0 ? second : first)),
        ];
        BoxScore[] sums = [new(), new()];
        foreach ((int match, BoxScore[] sides) in Play(fixtures, workers).Index())
        {
            int place = first.IsPerson ? 0 : match % 2;
            sums[0].Add(sides[place]);
            sums[1].Add(sides[1 - place]);
        }

        return (sums[0], sums[1]);
    }

    /// <summary>A person's box scores in stages of the story, over so many matches each.</summary>
    public static BoxScore[] Story(Brain person, int[] stages, int matches, int workers = 0)
    {
        Fixture[] fixtures =
        [
            .. from stage in stages
               let place = new Brain($"stage{stage}")
               let own = place.Pairings()
               from match in Enumerable.Range(0, matches)
               select new Fixture((ulong)match + 1, own[match % own.Length], person, place),
        ];
        return
        [
            .. Play(fixtures, workers).Chunk(matches).Select(played =>
            {
                BoxScore sum = new();
                Array.ForEach(played, sides => sum.Add(sides[0]));
                return sum;
            }),
        ];
    }

    /// <summary>The box scores of two players over duels against each other, with one brain for both.</summary>
    public static (BoxScore One, BoxScore Other) Duel(Brain brain, int one, int other, int duels, ulong seed = 1)
        => new Fixture(seed, [one, other], brain, brain, duels).Play() is [BoxScore first, BoxScore second]
            ? (first, second)
            : throw new InvalidOperationException("A duel has two sides.");

    /// <summary>
    /// Players' box scores over duels against everybody else of the roster, so many each, with one brain for both.
    /// </summary>
    /// <param name="brain">Who plays.</param>
    /// <param name="duels">How many duels every pair plays.</param>
    /// <param name="players">Whose scores; nobody's name means everybody's.</param>
    /// <param name="workers">In how many processes; 0 for this one.</param>
    public static Dictionary<int, BoxScore> Rank(Brain brain, int duels, int[] players, int workers = 0)
    {
        Dictionary<int, BoxScore> sums = Everybody.ToDictionary(player => player, _ => new BoxScore());
        int[] wanted = players is [] ? Everybody : players;
        Fixture[] fixtures =
        [
            .. from one in Everybody
               from other in Everybody
               where other > one && (wanted.Contains(one) || wanted.Contains(other))
               let pair = (one + other) % 2 == 0 ? new[] { one, other } : [other, one]
               select new Fixture((ulong)((one * 100) + other), pair, brain, brain, duels),
        ];
        foreach ((Fixture fixture, BoxScore[] sides) in fixtures.Zip(Play(fixtures, workers)))
        {
            sums[fixture.Players[0]].Add(sides[0]);
            sums[fixture.Players[1]].Add(sides[1]);
        }

        return wanted.ToDictionary(player => player, player => sums[player]);
    }

    /// <summary>Both teams, without anybody twice: a guard, a big man and a forward each; in a duel anybody.</summary>
    public static int[] LineUp(int size, Chance chance)
    {
        int[][] kinds = size == 1 ? [Everybody] : s_kinds;
        List<int> players = [];
        while (players.Count < 2 * size)
        {
            int player = RandomEx.Select(kinds[players.Count % size], chance);
            if (!players.Contains(player))
            {
                players.Add(player);
            }
        }

        return [.. players];
    }

    private static int[] PlayersAt(params string[] positions) =>
    [
        .. from player in Table.OfPlayers().Rows
           where positions.Contains(player.Text("position"))
           select player.Number("id"),
    ];

    private static BoxScore[][] Play(Fixture[] fixtures, int workers)
        => workers == 0 ? Array.ConvertAll(fixtures, fixture => fixture.Play()) : Crew.Play(fixtures, workers);
}
