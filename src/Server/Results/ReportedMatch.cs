namespace BackEnd;

/// <summary>The match against the computer that the caller began last, as he reports its end.</summary>
internal sealed class ReportedMatch
{
    /// <summary>
    /// Seconds between two reports: the shortest match lasts 120, but a report may come late. When a match has begun says
    /// nothing, since after a lost line that word comes late too.
    /// </summary>
    private const int ShortestMatch = 100;

    private const int MostOfAFigure = 999;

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

    /// <summary>A figure of a report; none is beyond belief.</summary>
    public static int Figure(Call call, string key) => Math.Clamp(call.FindNumber(key) ?? 0, 0, MostOfAFigure);

    public static Refusal Unknown()
        => Refusal.Toast("The server knows nothing of this match.", "服务器没有这场比赛的记录。");

    /// <summary>Pays the account and those of the three characters that it owns, unless that has been done.</summary>
    public void Pay(bool isWon, bool isMvp, int[] team, Figures figures, Earnings earnings)
    {
        if (_isRepeated)
        {
            return;
        }

        _call.Database.Execute($"""
            UPDATE matches
            SET report = {_report}, ended = {_call.World.Now}, character = {team[0]}, won = {isWon}, mvp = {isMvp}
            WHERE id = {Id}
            """);
        figures.Keep(_call.Database, Id);
        earnings.Pay(_call.World, _call.Account.Uid, Id, team);
        _call.World.ClubWeeks.Count((_call.Account.Uid, isWon));
    }
}
