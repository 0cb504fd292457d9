namespace BackEnd;

public static class StorySample
{
    /// <summary>Stages that are cleared with one to three stars.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        foreach ((int index, Table.Row stage) in Table.Of("story_stages").Rows.Take(sample.Lines).Index())
        {
            (int id, int stars) = (stage.Number("id"), 3 - (index % 3));
            sample.Database.Execute($"INSERT INTO story_stages VALUES ({sample.Uid}, {id}, {stars}, 0)");

            // The second task is the hardest.
            foreach (int task in new[] { 0, 2, 1 }.Take(stars))
            {
                sample.Database.Execute($"INSERT INTO story_tasks VALUES ({sample.Uid}, {id}, {task})");
            }
        }
    }
}
