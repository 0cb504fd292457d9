namespace BackEnd;

public static class LadderSample
{
    /// <summary>Ranked matches of this season, past seasons, and others on every stage.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        foreach ((int index, int other) in sample.Others.Index())
        {
            int stage = Economy.Rule("rank_first_stage") - (index % Economy.Rule("rank_first_stage"));
            sample.Database.Execute($"UPDATE accounts SET rank_stage = {stage} WHERE uid = {other}");
            sample.World.Ladder.Record(other, new RankedGame(2, 12, 9));
            sample.World.Ladder.Record(sample.Uid, new RankedGame(2, 9 + (index % 5), 11)
            {
                Points = index % 10,
                Threes = index % 3,
                Rebounds = index % 7,
                Assists = index % 4,
            });
        }

        for (int season = 1; season < Math.Min(sample.World.Ladder.Season.Id, sample.Lines); season++)
        {
            sample.Database.Execute($"""
                INSERT INTO standings (uid, season, star, series, streak, best_streak, final_stage, is_told)
                VALUES ({sample.Uid}, {season}, 1, '', 0, 3, {20 - season}, 1)
                """);
        }
    }
}
