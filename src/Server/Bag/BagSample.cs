namespace BackEnd;

public static class BagSample
{
    /// <summary>Some of every item.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        foreach (Table.Row item in Table.Of("items").Rows.Take(sample.Lines))
        {
            sample.World.Bank.Grant(sample.Uid, $"item:{item.Number("id")}:{sample.Lines * 12}");
        }
    }
}
