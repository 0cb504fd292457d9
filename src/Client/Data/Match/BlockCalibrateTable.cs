using Tables;

/// <summary>
/// Factors on the time in which a shot can be blocked. The n-th row is for blockers of position n, its columns for the
/// shooter's.
/// </summary>
[Table("assets/zanragame/res/tables/blockcalibrate.csv")]
public static partial class BlockCalibrateTable
{
    public sealed class Row
    {
        public float C;
        public float PF;
        public float SF;
        public float PG;
        public float SG;
    }
}
