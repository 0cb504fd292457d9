using Tables;

/// <summary>The sectors in front of a shooter in which an opponent marks him.</summary>
[Table("assets/zanragame/res/tables/markrange.csv")]
public static partial class MarkRangeTable
{
    public sealed class Row
    {
        public string name = "";
        public float MarkRadius;
        public float MarkAngle;
    }
}
