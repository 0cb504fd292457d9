namespace BackEnd;

public static class StorySample
{
    /// <summary>Stages that are cleared with one to three stars.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        foreach ((int index, Table.Row stage) in Table.Of("story_stages").Rows.Take(sample.Lines).Index())
        {
            sample.Database.Execute(
                $"INSERT INTO story_stages VALUES ({sample.Uid}, {stage.Number("id")}, {3 - (index % 3)}, 0)");
        }
    }
}
