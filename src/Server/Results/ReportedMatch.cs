namespace BackEnd;

/// <summary>The match against the computer that the caller began last, as he reports its end.</summary>
internal sealed class ReportedMatch
{
    /// <summary>
    /// Seconds between two reports: the shortest match lasts 120, but a report may come late. When a match has begun says
    /// nothing, since after a lost line that word comes late too.
    /// </summary>
    private const int ShortestMatch = 100;

    /// <summary>
    /// So often a player can score, win a ball, block or pass to a scorer in 180 seconds: once in two. The best of the computer's
    /// players come to half of that. Extra time follows a draw, which nobody plays who does so much.
    /// </summary>
    private const double MostDeeds = 90;

    private readonly Call _call;
    private readonly string _report;
    private readonly bool _isRepeated;

    /// <summary>
    /// Refuses the report of a match that never began or was too short, and a second one that says something else.
    /// </summary>
    /// <param name="call">The report.</param>
    /// <param name="keys">What of it stays the same when the client sends it again.</param>
    public ReportedMatch(Call call, string[] keys)
    {
        (_call, _report) = (call, string.Join(',', keys.Select(call.FindNumber)));
        Id = call.Database.Number($"SELECT max(id) FROM matches WHERE uid = {call.Account.Uid} AND room IS NULL");
        string? earlier = call.Database.Find($"SELECT report FROM matches WHERE id = {Id}", row => row[0] as string);
        _isRepeated = earlier is not null;
        if (Id == 0 || (earlier ?? _report) != _report)
        {
            throw Unknown();
        }

        // What ended after now was played while the clock was ahead.
        long now = call.World.Now;
        long last = call.Database.Number($"""
            SELECT max(ended) FROM matches WHERE uid = {call.Account.Uid} AND room IS NULL AND ended <= {now}
            """);
        if (!_isRepeated && now < last + ShortestMatch)
        {
            throw Refusal.Toast("No match is that short.", "比赛时间过短。");
        }
    }

    public long Id { get; }

    /// <summary>What it has paid.</summary>
    public Earnings Earnings => Earnings.Of(_call.Database, Id);

    /// <summary>What was paid for the levels that the account reached by this match.</summary>
    public List<Reward> LevelRewards => Earnings.LevelRewardsOf(_call.Database, Id);

    /// <summary>A figure of a report.</summary>
    public static int Figure(Call call, string key) => Math.Max(call.FindNumber(key) ?? 0, 0);

    public static Refusal Unknown()
        => Refusal.Toast("The server knows nothing of this match.", "服务器没有这场比赛的记录。");

    /// <summary>
    /// Pays the account and those of the three characters that it owns, unless that has been done: then it answers false.
    /// </summary>
    public bool Pay(bool isWon, bool isMvp, int[] team, Figures figures, Earnings earnings)
    {
        if (_isRepeated)
        {
            return false;
        }

        _call.Database.Execute($"""
            UPDATE matches
            SET report = {_report}, ended = {_call.World.Now}, character = {team[0]}, won = {isWon}, mvp = {isMvp}
            WHERE id = {Id}
            """);
        Cut(figures).Keep(_call.Database, Id);
        earnings.Pay(_call.World, _call.Account.Uid, Id, team);
        _call.World.ClubWeeks.Count((_call.Account.Uid, isWon));
        return true;
    }

    /// <summary>What of a player's own word can be true: if he says that he has done too much, he has done less of everything.</summary>
    private static Figures Cut(Figures told)
    {
        double deeds = (double)Math.Max(told.Points / 2, told.Threes)
            + told.Rebounds + told.Blocks + told.Assists + told.Steals + told.LooseBalls;
        return deeds <= MostDeeds ? told : new Figures
        {
            Points = Share(told.Points),
            Threes = Share(told.Threes),
            Rebounds = Share(told.Rebounds),
            Blocks = Share(told.Blocks),
            Assists = Share(told.Assists),
            Steals = Share(told.Steals),
            LooseBalls = Share(told.LooseBalls),
        };

        int Share(int figure) => (int)(figure * MostDeeds / deeds);
    }
}
