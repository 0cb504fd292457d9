namespace BackEnd;

public static class MentorSample
{
    /// <summary>Some mentors, a second page, and spare assistants.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        if (sample.Lines > 0)
        {
            sample.World.Bank.Grant(
                sample.Uid,
                string.Join('|', Enumerable.Repeat("assistant:8", Math.Min(sample.Lines, 7)).Append($"item:650:{sample.Lines}")));
            sample.Database.Execute($"""
                INSERT INTO mentor_pages (uid, page, name, coach, assistant) VALUES ({sample.Uid}, 2, 'Catch up', 1, 8)
                """);
        }

        // Last: who has them all is given no spares.
        foreach (Table.Row mentor in Table.Of("mentors").Rows.Take(sample.Lines))
        {
            sample.World.Bank.Grant(sample.Uid, $"{mentor.Text("kind")}:{mentor.Number("id")}");
        }
    }
}
