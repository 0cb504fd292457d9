using Tables;

/// <summary>Where, when and how each shot can be blocked.</summary>
[Table("assets/zanragame/res/tables/shootdata.csv")]
public static partial class ShootDataTable
{
    public sealed class Row
    {
        [Key, Clip] public string name = ""; // the shooter's clip
        public float blockRes; // centimetres that the shot is higher

        // Where a blocker must stand: a sector from the shooter to the rim, or a second one.
        public float blockRadius;
        public float blockAngle;
        public float subBlockRadius;
        public float subBlockAngle;

        // When the shot can be blocked, in seconds of the clip.
        public float block_enableStart;
        public float block_goodTiming; // read by nothing
        public float block_enableEnd;

        public float blockJudgeTiming; // seconds ahead at which the shooter's place counts
        [MemberOf<Zanra.ShotBlock.Mode>(AnyCase = true)] public string shootType = ""; // the mode of a block against it
    }
}
