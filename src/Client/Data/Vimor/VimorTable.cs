using Tables;

/// <summary>The special moves of each character and what they cost.</summary>
[Table("assets/zanragame/res/tables/vimor.csv")]
public static partial class VimorTable
{
    public sealed class Row
    {
        public int index;
        public int characterID;
        public int charBehavID;
        public float maximumValue;
        public float consumption;
        public float healing;
        public float consumingTime;
        public float requirement;
        public int type;
        public int zone;
        public bool requireBall;
        public bool canUseInBallClear;
        public float restoreValue;
        public float etcValue;
    }
}
