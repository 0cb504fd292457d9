namespace BackEnd;

public static class StorySample
{
    /// <summary>Stages that are cleared with one to three stars.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        foreach ((int index, Table.Row stage) in Table.Of("story_stages").Rows.Take(sample.Lines).Index())
        {
            // All tasks, all but the second, or only the first.
            (int id, int tasks) = (stage.Number("id"), new[] { 0b111, 0b101, 0b001 }[index % 3]);
            sample.Database.Execute($"INSERT INTO story_stages VALUES ({sample.Uid}, {id}, {tasks}, 0)");
        }
    }
}
