using Tables;

/// <summary>
/// Factors on the reach for a rebound. The n-th row is for rebounders of position n, its columns for the opponent's.
/// </summary>
[Table("assets/zanragame/res/tables/reboundgameposition.csv")]
public static partial class ReboundGamePositionTable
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
