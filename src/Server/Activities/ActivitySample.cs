namespace BackEnd;

public static class ActivitySample
{
    private const int SecondsOfDay = 24 * 3600;

    /// <summary>
    /// Somebody on his third day, who has missed the second, and has turned over three pieces of the puzzle. Who wants empty
    /// lists has turned over today's, too. He has taken two feats and wears a title.
    /// </summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        sample.Database.Execute($"UPDATE accounts SET created = created - {2 * SecondsOfDay} WHERE uid = {sample.Uid}");
        sample.World.Bank.Claim(sample.Uid, "newcomer/1");
        sample.World.Bank.Claim(sample.Uid, "newcomer/3");
        sample.World.Bank.Claim(sample.Uid, "feat/11");
        sample.World.Bank.Claim(sample.Uid, "feat/21");
        sample.World.Bank.Grant(sample.Uid, "title:2");
        sample.Database.Execute($"UPDATE titles SET is_worn = 1 WHERE uid = {sample.Uid}");
        int today = sample.World.Today.Number;
        foreach ((int day, int piece) in ((int, int)[])[(1, 1), (2, 5), (sample.Lines == 0 ? today : 3, 6)])
        {
            sample.Database.Execute($"INSERT INTO puzzle_pieces VALUES ({sample.Uid}, {day}, 1, {piece}, 1105)");
        }
    }
}
