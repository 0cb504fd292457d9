using Tables;

/// <summary>The sectors in front of a shooter in which an opponent marks him.</summary>
[Table("assets/zanragame/res/tables/markrange.csv")]
public static partial class MarkRangeTable
{
    public sealed class Row
    {
        [Key, Needs("range_mark", "shot_mark")] public string name = "";
        public float MarkRadius; // metres
        public float MarkAngle; // degrees, with the rim in the middle
    }
}
