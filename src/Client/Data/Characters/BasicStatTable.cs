using Tables;

/// <summary>Speeds in particular actions, the taste for dunks, and how plays fill the special-move gauge.</summary>
[Table("assets/zanragame/res/tables/basicstat.csv")]
public static partial class BasicStatTable
{
    public sealed class Row
    {
        public string id = "";
        public float speed;
        public float dribblespeed;
        public float defencespeed;
        public float postup;
        public float boxout;
        public float behindpenalty;
        public float mark;
        public float neardunkinvoke;
        public float middledunkinvoke;
        public float fardunkinvoke;
        public float tryThreepoint;
        public float tryTwopoint;
        public float tryRebound;
        public float assist;
        public float trySteal;
        public float tryBlock;
        public float obtainLooseball;
        public float tryPass;
        public float tryDrivein;
        public float vimorMovingScreenPercent;
    }
}
