namespace BackEnd;

/// <summary>
/// A place on the ladder. A win is a star and a loss costs one; with all stars of a stage a series decides on
/// promotion.
/// </summary>
/// <param name="Stage">A row of "divisions.csv"; smaller is better.</param>
/// <param name="Star">The stars that are earned in the stage.</param>
/// <param name="Series">A digit for each match of the series so far, 1 for a win.</param>
/// <param name="Streak">The wins in a row.</param>
/// <param name="BestStreak">The most wins in a row of the season.</param>
public sealed record Standing(int Stage, int Star = 0, string Series = "", int Streak = 0, int BestStreak = 0)
{
    private const int TopStage = 1;

    private static readonly Table s_divisions = Table.Of("divisions");

    public bool IsInSeries => Stage != TopStage && Star >= Figure("stars");

    public int SeriesWins => Series.Count(result => result == '1');

    public int SeriesLosses => Series.Length - SeriesWins;

    /// <summary>How near the series is, which begins at the stage's "series_score".</summary>
    public int Score => Figure("series_score") * (Stage == TopStage ? 1 : Star) / Math.Max(Figure("stars"), 1);

    /// <summary>What a season pays that ends here.</summary>
    internal List<Reward> Rewards => s_divisions.Find("stage", Stage)?.Rewards("season_rewards") ?? [];

    /// <summary>A column of "divisions.csv" for the stage.</summary>
    public int Figure(string column) => s_divisions.Find("stage", Stage)?.Number(column) ?? 0;

    /// <summary>Where one stands after another match.</summary>
    public Standing After(bool isWon)
    {
        int streak = isWon ? Streak + 1 : 0;
        Standing next = IsInSeries ? AfterSeriesMatch(isWon) : isWon ? AfterWin(streak) : AfterLoss();
        return next with { Streak = streak, BestStreak = Math.Max(BestStreak, streak) };
    }

    private Standing AfterWin(int streak)
    {
        int stars = Star + (streak % Figure("streak") == 0 ? 2 : 1);
        return new(Stage, Stage == TopStage ? stars : Math.Min(stars, Figure("stars")));
    }

    private Standing AfterLoss() => Star > 0 ? new(Stage, Star - 1)
        : Stage >= Economy.Rule("rank_safe_stage") ? this
        : new(Stage + 1, new Standing(Stage + 1).Figure("stars") - 1);

    private Standing AfterSeriesMatch(bool isWon)
    {
        Standing next = new(Stage, Star, Series + (isWon ? '1' : '0'));
        return Math.Max(next.SeriesWins, next.SeriesLosses) * 2 <= Figure("series_games") ? next
            : isWon ? new(Stage - 1, 1)
            : new(Stage, Star - 1);
    }
}
