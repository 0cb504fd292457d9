using Tables;

/// <summary>Which blocks begin with a ready stance.</summary>
[Table("assets/zanragame/res/tables/blockspeedcontrol.csv")]
public static partial class BlockSpeedControlTable
{
    public sealed class Row
    {
        public string block_type = "";
        public string desc = "";
        public float blockready_defaulttime;
        public bool enable_change;
    }
}
