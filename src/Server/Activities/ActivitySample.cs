namespace BackEnd;

public static class ActivitySample
{
    private const int SecondsOfDay = 24 * 3600;

    /// <summary>Somebody on his third day, who has missed the second.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        sample.Database.Execute($"UPDATE accounts SET created = created - {2 * SecondsOfDay} WHERE uid = {sample.Uid}");
        sample.World.Bank.Claim(sample.Uid, "newcomer/1");
        sample.World.Bank.Claim(sample.Uid, "newcomer/3");
    }
}
