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

        sample.Database.Execute(
            $"UPDATE accounts SET coin = 123456, cash = 7890, exp = {300 * sample.Lines} WHERE uid = {sample.Uid}");
        foreach ((int index, Table.Row character) in s_characters.Rows.Take(sample.Lines).Index())
        {
            int id = character.Number("id");
            sample.World.Accounts.GiveCharacter(sample.Uid, id);
            sample.Database.Execute(
                $"UPDATE characters SET exp = {index * 150} WHERE uid = {sample.Uid} AND id = {id}");
        }
    }
}
