using Tables;
using Zanra;

/// <summary>
/// Where on the court actions may be used: bounds, sides of the three-point line, rings and sectors around the rim.
/// </summary>
[Table("assets/zanragame/res/tables/skillareapreset.csv")]
public static partial class SkillAreaPresetTable
{
    public sealed class Row
    {
        [Place] public int index;

        // Bounds on the court; 0 and 0 is no bound.
        public float minX;
        public float maxX;
        public float minZ;
        public float maxZ;

        // The three-point line: which side, how far from it at most, and whether positions beyond are looked at closer.
        public bool useThreePointLine;
        public bool insideThreePointLine;
        public float distanceThreePointLine;
        public bool othersideThreePointLine;

        public float exceptDistanceFromRim; // at least this far from the rim; 0 for any
        public float permittedDistanceFromRim; // at most this far; 0 for any

        // A sector of a ring around the rim, its middle in degrees from -z.
        public float arcBegin;
        public float arcAngle;
        public float minRadius;
        public float maxRadius;

        public bool exclude; // true: only inside that sector; false: only outside

        // An action takes the first row that names it, and can never start without one.
        [List(";"), MemberOf<CharacterBehaviour.ID>]
        public string characterBehaviour = "";
    }
}
