using Tables;

/// <summary>A table with a column of each kind and a cell that is not read.</summary>
[Table("tests/sample.csv")]
public static partial class SampleTable
{
    public sealed class Row
    {
        public string name = "";
        [Cell(2)] public int level;
        public float share;
        public bool isOpen;
    }
}
