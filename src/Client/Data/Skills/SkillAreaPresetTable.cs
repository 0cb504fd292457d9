using Tables;

/// <summary>Where on the court actions may be used: bounds, sides of the three-point line, rings and sectors around the rim.</summary>
[Table("assets/zanragame/res/tables/skillareapreset.csv")]
public static partial class SkillAreaPresetTable
{
    public sealed class Row
    {
        public int index;
        public float minX;
        public float maxX;
        public float minZ;
        public float maxZ;
        public bool useThreePointLine;
        public bool insideThreePointLine;
        public float distanceThreePointLine;
        public bool othersideThreePointLine;
        public float exceptDistanceFromRim;
        public float permittedDistanceFromRim;
        public float arcBegin;
        public float arcAngle;
        public float minRadius;
        public float maxRadius;
        public bool exclude;
        public string characterBehaviour = "";
    }
}
