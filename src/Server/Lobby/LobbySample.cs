namespace BackEnd;

public static class LobbySample
{
    private static readonly Table s_characters = Table.Of("ai_weights");

    /// <summary>Purses, a level that opens every mode, and players of all levels.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        if (sample.Lines == 0)
        {
            return;
        }

        sample.World.Bank.Grant(sample.Uid, $"coin:120000|cash:7000|exp:{300 * sample.Lines}");
        foreach ((int index, Table.Row character) in s_characters.Rows.Take(sample.Lines).Index())
        {
            int id = character.Number("id");
            sample.World.Bank.Grant(sample.Uid, $"character:{id}|character_exp:{id}:{(index * 150) + 1}");
        }
    }
}
