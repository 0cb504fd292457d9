using Tables;

/// <summary>Pairs of cameras that film a highlight.</summary>
[Table("assets/zanragame/res/tables/highlightcamera.csv")]
public static partial class HighlightCameraTable
{
    public sealed class Row
    {
        [Key] public int Index;
        [Needs("3point", "2point", "Dunk", "Layup", "Block", "Rebound")] public string Type = "";
        public string FirstCamera = "";
        public string SecondCamera = "";
    }
}
