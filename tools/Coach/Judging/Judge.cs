using Sideline;

namespace Coach;

/// <summary>Lets two brains play each other, fairly: every line-up twice, with the sides swapped.</summary>
public static class Judge
{
    private static readonly int[] s_guards = [2, 4, 12, 16, 21, 27, 28, 35, 38, 54];
    private static readonly int[] s_forwards = [5, 11, 18, 23, 25, 36, 37];
    private static readonly int[] s_bigMen = [8, 13, 14, 17, 29, 30, 33, 34, 55];

    private static int[] Everybody => [.. s_guards, .. s_forwards, .. s_bigMen];

    /// <summary>The box scores of the first brain and of the second, over so many matches of so many a side.</summary>
    public static (BoxScore First, BoxScore Second) Compare(
        Brain first, Brain second, int size, int matches, ulong seed = 1)
    {
        BoxScore[] sums = [new(), new()];
        for (int match = 0; match < matches; match++)
        {
            int swapped = match % 2;
            int[] players = LineUp(size, new Chance(seed + (ulong)(match / 2)));
            using Bout bout =
                new(seed + (ulong)match, players, swapped == 0 ? first : second, swapped == 0 ? second : first);
            BoxScore[] sides = bout.Play();
            sums[0].Add(sides[swapped]);
            sums[1].Add(sides[1 - swapped]);
        }

        return (sums[0], sums[1]);
    }

    /// <summary>
    /// Every player's box score over duels against all the others, so many each, with one brain for both.
    /// </summary>
    public static Dictionary<int, BoxScore> Rank(Brain brain, int duels)
    {
        Dictionary<int, BoxScore> sums = Everybody.ToDictionary(player => player, _ => new BoxScore());
        ulong seed = 0;
        foreach (int[] pair in from one in sums.Keys
                               from other in sums.Keys.Where(other => other > one)
                               from duel in Enumerable.Range(0, duels)
                               select (one + other + duel) % 2 == 0 ? new[] { one, other } : [other, one])
        {
            using Bout bout = new(++seed, pair, brain, brain);
            BoxScore[] sides = bout.Play();
            sums[pair[0]].Add(sides[0]);
            sums[pair[1]].Add(sides[1]);
        }

        return sums;
    }

    /// <summary>Both teams, without anybody twice: a guard, a big man and a forward each; in a duel anybody.</summary>
    public static int[] LineUp(int size, Chance chance)
    {
        int[][] kinds = size == 1 ? [Everybody] : [s_guards, s_bigMen, s_forwards];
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
}
