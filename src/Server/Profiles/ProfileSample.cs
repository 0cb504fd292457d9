/*
 * Gives up to five other accounts and then the sample's own account made-up matches with figures,
 * so that profiles have something to show. The number of matches per account is sample.Lines, and
 * with 0 nothing is changed.
 */
namespace BackEnd;

public static class ProfileSample
{
    private static readonly int[] s_modes = [1, QueueKind.TwoOnTwo, QueueKind.ThreeOnThree, QueueKind.Ranked, 10];

    /// <summary>Matches of every kind and frames, for the account and for the others.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        // The condition names no column, so it takes in either all accounts or none.
        sample.Database.Execute($"UPDATE accounts SET best_stage = 1, frame = uid % 6 WHERE {sample.Lines} > 0");
        foreach (int uid in sample.Others.Take(5).Append(sample.Uid))
        {
            for (int match = 0; match < sample.Lines; match++)
            {
                // The counter drives every column: match 4 has mode 10, the second starter, a win
                // and an MVP. The figures need the returned id.
                long id = sample.Database.Number($"""
                    INSERT INTO matches (uid, mode, begun, ended, report, character, won, mvp)
                    VALUES ({uid}, {s_modes[match % s_modes.Length]}, {match}, {match}, '',
                        {Economy.Rules("starter_choices")[match % 3]}, {match % 3 > 0}, {match % 4 == 0})
                    RETURNING id
                    """);
                new Figures { Points = match % 20, Rebounds = 3, Assists = match % 5 }.Keep(sample.Database, id);
            }
        }
    }
}
