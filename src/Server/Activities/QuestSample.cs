namespace BackEnd;

public static class QuestSample
{
    /// <summary>Some matches today: enough for some of the quests.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        for (int match = 0; match < Math.Min(sample.Lines, 2); match++)
        {
            sample.Database.Execute($"""
                INSERT INTO matches (uid, begun, ended, report, character, won, points, rebounds, assists)
                VALUES ({sample.Uid}, {sample.World.Now}, {sample.World.Now}, '', 2, 1, 6, 4, 2)
                """);
        }
    }
}
