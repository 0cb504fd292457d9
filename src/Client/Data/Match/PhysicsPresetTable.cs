using Tables;

/// <summary>
/// How the ball is thrown off its way by blocks and steals. Readers name a preset by the place of its row.
/// </summary>
[Table("assets/zanragame/res/tables/physicspreset.csv")]
public static partial class PhysicsPresetTable
{
    public sealed class Row
    {
        [Key, Place] public int index;

        // The direction is drawn between these: to the right, up and forward, as the player sees it.
        public float minX;
        public float maxX;
        public float minY;
        public float maxY;
        public float minZ;
        public float maxZ;

        public float multiplier; // metres a second
        public bool canRebound; // whoever gets the ball has a rebound

        // Read by nothing.
        public bool useBallAnimation;
        public string ballAnimationName = "";

        public bool isWorldSpace; // true: the court's directions, not the player's
    }
}
