using Newtonsoft.Json.Linq;

/// <summary>
/// What a ranked match has made of the player's place on the ladder. Only the match's result knows where he stood before:
/// the account may hold a standing of any age.
/// </summary>
public sealed record RankMove(GameRankUser Before, GameRankUser After, bool IsWon)
{
    /// <summary>The computer played for him at the end, so he has lost, whoever has won.</summary>
    public bool WasAway { get; init; }

    /// <summary>Whether there is anything to show: a defeat without a star costs nothing on the lowest stages.</summary>
    public bool IsSeen => (Before.stage, Before.star, Before.upgrade_list) != (After.stage, After.star, After.upgrade_list);

    /// <summary>The results of the series in which the match was played, with its own, between commas.</summary>
    public string Series => (Before.upgrade_list + (IsWon ? ",1" : ",0")).TrimStart(',');

    /// <summary>What there is to say of it; nothing of a star more or less.</summary>
    public string Tell()
    {
        string key = WasAway ? "RESULT_AWAY_LOST"
            : After.stage < Before.stage ? "LADDERTOURNAMENTINFO3"
            : After.stage > Before.stage ? "很遗憾,你在排位赛里已被降级至{0}"
            : After.IsInSeries && Before.IsInSeries ? ""
            : After.IsInSeries ? "您已经获取了参加晋级赛的资格.您的下几场比赛将决定您是否晋级.祝你好运"
            : Before.IsInSeries ? "RESULT_SERIES_LOST"
            : After.star > Before.star + 1 ? "RESULT_STREAK"
            : After.star == 0 && After.stage <= DivisionData.LowestAtRisk ? "QualifyingTip"
            : "";
        return string.Format(
            Localization.Localize(key), DivisionDataManager.instance.GetDivisionDataByStage(After.stage)?.name);
    }

    /// <summary>Reads it from the result of a match.</summary>
    public static RankMove Read(JToken move)
        => new(ReadStanding(move.Field("before")), ReadStanding(move.Field("after")), move.Int("win", 0) == 1);

    private static GameRankUser ReadStanding(JToken? standing) => new()
    {
        stage = standing.Int("stage", 0),
        star = standing.Int("star", 0),
        upgrade_status = standing.Int("upgrade_status", 0),
        upgrade_list = standing.Text("upgrade_list", ""),
    };
}
