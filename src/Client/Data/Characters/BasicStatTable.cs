using Tables;

/// <summary>Speeds in particular actions, the taste for dunks, and how plays fill the special-move gauge.</summary>
[Table("assets/zanragame/res/tables/basicstat.csv")]
public static partial class BasicStatTable
{
    public sealed class Row
    {
        [Key] public string id = "";
        public float speed; // read by nothing

        // Fractions of the running speed.
        public float dribblespeed;
        public float defencespeed;
        public float postup;
        public float boxout;

        // Read by nothing.
        public float behindpenalty;
        public float mark;

        // Percent of chance to dunk rather than lay the ball up: near the rim, farther, far.
        public float neardunkinvoke;
        public float middledunkinvoke;
        public float fardunkinvoke;

        // What each deed adds to the special-move gauge.
        public float tryThreepoint;
        public float tryTwopoint;
        public float tryRebound;
        public float assist;
        public float trySteal;
        public float tryBlock;
        public float obtainLooseball;
        public float tryPass;
        public float tryDrivein;

        public float vimorMovingScreenPercent; // fraction of the running speed during the moving screen
    }
}
