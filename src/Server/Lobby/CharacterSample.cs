namespace BackEnd;

public static class CharacterSample
{
    /// <summary>Somebody on trial, a favourite, and a second look for good and for a time.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        if (sample.Lines == 0)
        {
            return;
        }

        sample.World.Bank.Grant(
            sample.Uid, "character:2|character:55:3d|skin:1102|skin:1183:20h|item:450:70|item:550:30");
        sample.Database.Execute($"INSERT INTO marks VALUES ({sample.Uid}, 2)");
    }
}
