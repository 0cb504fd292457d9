using Tables;

/// <summary>The particle effects of a match and who sees them.</summary>
[Table("assets/zanragame/res/tables/fx.csv")]
public static partial class FXTable
{
    public sealed class Row
    {
        [Key] public string fileName = "";

        // Read by nothing.
        public string fileFormat = "";
        public string usedBehaviour = "";

        public bool alwaysOn; // shown even when the player wants few effects
        public int fxID; // by which an item of the roster asks for it; 0 for none
        public bool showsTeamOnly; // opponents' are hidden
    }
}
