namespace BackEnd;

/// <summary>
/// Who does best in a season's matches between people who have met in a queue. Friends could let each other win, and of
/// matches against the computer the back end has only the player's word.
/// </summary>
public sealed class Rankings(World world)
{
    /// <summary>How many places a ranking has.</summary>
    internal const int Longest = 100;

    private const int LastPaidPlace = 10;
    private const string AnyPosition = "0";

    /// <summary>Seconds for which everybody is shown the same list.</summary>
    private const int Lifetime = 60;

    private static readonly Dictionary<int, string> s_positions
        = Table.OfPlayers().Rows.ToDictionary(row => row.Number("id"), row => row.Text("position"));

    /// <summary>What the best by wins get: each place has a band, and the last band all further places.</summary>
    private static readonly Table.Row[] s_bands
        = [.. Table.Of("activity_rewards").Rows.Where(row => row.Text("kind") == "win")];

    private readonly Dictionary<string, (long Time, object List)> _lists = [];

    private int _lastSettled;

    /// <summary>A position that a client names, or all of them.</summary>
    internal static string PositionOf(string name) => s_positions.ContainsValue(name) ? name : AnyPosition;

    /// <summary>
    /// A list that looks at everybody, and is worked out anew only if the last one is too old. Its name must be one of few.
    /// </summary>
    internal object Recent(string name, Func<object> list)
    {
        if (!_lists.TryGetValue(name, out (long Time, object List) last) || world.Now - last.Time is < 0 or >= Lifetime)
        {
            _lists[name] = last = (world.Now, list());
        }

        return last.List;
    }

    /// <summary>
    /// What everybody has done in a season with the characters of a position. The mode stands here as in the index that
    /// leaves the computer's matches out: as a parameter it would have all matches ever played looked through.
    /// </summary>
    internal IEnumerable<Record> Of(Season season, string position) => Sum(position, $"""
        SELECT uid, character, count(*), total(won), total(mvp) FROM matches
        WHERE mode <> 10 AND is_custom = 0 AND ended BETWEEN {season.Start / 1000} AND {season.End / 1000}
        GROUP BY uid, character
        """);

    /// <summary>What one account has done so.</summary>
    internal Record Of(Season season, string position, int uid) => Sum(position, $"""
        SELECT uid, character, count(*), total(won), total(mvp) FROM matches
        WHERE uid = {uid} AND mode <> {QueueKind.AgainstComputer} AND is_custom = 0
            AND ended BETWEEN {season.Start / 1000} AND {season.End / 1000}
        GROUP BY character
        """).FirstOrDefault();

    /// <summary>What the others of a match are shown of an account.</summary>
    internal Form FormOf(int uid)
    {
        Season season = world.Ladder.Season;
        int[] best = (int[])Recent(
            $"best/{season.Id}", () => Of(season, AnyPosition).ByMvps().Take(Longest).Select(each => each.Uid).ToArray());
        Record record = Of(season, AnyPosition, uid);
        return new Form(Array.IndexOf(best, uid) + 1, record.Wins, record.Mvps);
    }

    /// <summary>Writes to the best by wins, and to those in duels, of the seasons that have ended.</summary>
    internal void SettlePastSeasons()
    {
        // The clock may have been ahead.
        _lastSettled = Math.Min(_lastSettled, world.Ladder.Season.Id - 1);
        while (_lastSettled + 1 < world.Ladder.Season.Id)
        {
            Season season = new(++_lastSettled);
            foreach ((int index, Record best) in Of(season, AnyPosition).ByWins().Take(LastPaidPlace).Index())
            {
                if (world.Bank.Claim(best.Uid, $"wins/{season.Id}"))
                {
                    string rewards = s_bands[Math.Min(index, s_bands.Length - 1)].Text("rewards");
                    world.Mails.Send(best.Uid, Letter.ForRanking(season.Id, index + 1, best.Wins, rewards));
                }
            }

            Duels.Settle(world, season);
        }
    }

    private IEnumerable<Record> Sum(string position, FormattableString figures) => world.Database
        .All(figures, row => (Character: row.GetInt32(1), Record: new Record(
            row.GetInt32(0), row.GetInt32(2), row.GetInt32(3), row.GetInt32(4))))
        .Where(each => position == AnyPosition || s_positions.GetValueOrDefault(each.Character) == position)
        .GroupBy(each => each.Record.Uid, each => each.Record)
        .Select(own => new Record(
            own.Key, own.Sum(each => each.Games), own.Sum(each => each.Wins), own.Sum(each => each.Mvps)));

    /// <summary>How an account stands in a season.</summary>
    /// <param name="Place">His place among the best players; 0 for none.</param>
    /// <param name="Wins">What he has won.</param>
    /// <param name="Mvps">How often he was the best of a match.</param>
    internal readonly record struct Form(int Place, int Wins, int Mvps)
    {
        private static readonly int[] s_badges = Economy.Rules("win_badges");

        /// <summary>The badge that goes with the wins; 0 for none.</summary>
        public int Badge
        {
            get
            {
                int wins = Wins;
                return s_badges.Count(begin => begin <= wins);
            }
        }
    }

    /// <summary>What an account has done in a season.</summary>
    internal readonly record struct Record(int Uid, int Games, int Wins, int Mvps);
}
