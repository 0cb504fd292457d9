using Tables;

/// <summary>A table that remembers no answers.</summary>
[Table("tests/scan.csv", Cached = false)]
public static partial class SampleScanTable
{
    public sealed class Row
    {
        public string name = "";
        public float share;
    }
}
