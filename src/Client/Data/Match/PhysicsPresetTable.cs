using Tables;

/// <summary>How the ball is thrown off its way by blocks and steals. Readers name a preset by the place of its row.</summary>
[Table("assets/zanragame/res/tables/physicspreset.csv")]
public static partial class PhysicsPresetTable
{
    public sealed class Row
    {
        public int index;
        public float minX;
        public float maxX;
        public float minY;
        public float maxY;
        public float minZ;
        public float maxZ;
        public float multiplier;
        public bool canRebound;
        public bool useBallAnimation;
        public string ballAnimationName = "";
        public bool isWorldSpace;
    }
}
