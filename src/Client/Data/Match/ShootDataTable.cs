using Tables;

/// <summary>Where, when and how each shot can be blocked.</summary>
[Table("assets/zanragame/res/tables/shootdata.csv")]
public static partial class ShootDataTable
{
    public sealed class Row
    {
        public string name = "";
        public float blockRes;
        public float blockRadius;
        public float blockAngle;
        public float subBlockRadius;
        public float subBlockAngle;
        public float block_enableStart;
        public float block_goodTiming;
        public float block_enableEnd;
        public float blockJudgeTiming;
        public string shootType = "";
    }
}
