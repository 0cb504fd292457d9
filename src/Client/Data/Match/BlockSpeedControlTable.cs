using Tables;
using Zanra;

/// <summary>Which blocks begin with a ready stance.</summary>
[Table("assets/zanragame/res/tables/blockspeedcontrol.csv")]
public static partial class BlockSpeedControlTable
{
    public sealed class Row
    {
        [Key, MemberOf<CharacterBehaviour.ID>] public string block_type = "";
        public string desc = ""; // for the eye only
        public float blockready_defaulttime; // seconds in the stance
        public bool enable_change; // whether there is a stance
    }
}
