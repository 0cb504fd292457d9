namespace BackEnd;

public static class SkillSample
{
    /// <summary>Some skills for everybody, and a level that opens slots for runes.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        if (sample.Lines == 0)
        {
            return;
        }

        sample.World.Bank.Grant(sample.Uid, $"exp:{2500 * sample.Lines}");
        foreach (int character in sample.Database.All(
            $"SELECT id FROM characters WHERE uid = {sample.Uid}", row => row.GetInt32(0)))
        {
            SkillRequests.Teach(sample, character, sample.Lines);
        }
    }
}
