using Tables;

/// <summary>The particle effects of a match and who sees them.</summary>
[Table("assets/zanragame/res/tables/fx.csv")]
public static partial class FXTable
{
    public sealed class Row
    {
        public string fileName = "";
        public string fileFormat = "";
        public string usedBehaviour = "";
        public bool alwaysOn;
        public int fxID;
        public bool showsTeamOnly;
    }
}
