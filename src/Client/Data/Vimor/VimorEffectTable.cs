using Tables;

/// <summary>The ball and goal effects of special moves.</summary>
[Table("assets/zanragame/res/tables/vimoreffect.csv")]
public static partial class VimorEffectTable
{
    public sealed class Row
    {
        public int charBehavID;
        public string characterBehaviour = "";
        public int ballBehavID;
        public string ballBehaviour = "";
        public int ballCharBehavID;
        public string eventTrigger = "";
        public int characterID;
        public string ballFxFileName = "";
        public string goalInFxFileName = "";
        public bool shouldFadeOut;
        public float goalInFadeOutDuration;
        public float noGoalFadeOutDuration;
        public bool followBall;
        public bool showPercent;
        public bool enableEmit;
        public string changeMaterial = "";
    }
}
