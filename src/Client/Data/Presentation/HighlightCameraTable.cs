using Tables;

/// <summary>Pairs of cameras that film a highlight.</summary>
[Table("assets/zanragame/res/tables/highlightcamera.csv")]
public static partial class HighlightCameraTable
{
    public sealed class Row
    {
        public int Index;
        public string Type = "";
        public string FirstCamera = "";
        public string SecondCamera = "";
    }
}
