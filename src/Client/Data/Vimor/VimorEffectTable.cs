using Tables;
using Zanra;

/// <summary>The ball and goal effects of special moves.</summary>
[Table("assets/zanragame/res/tables/vimoreffect.csv")]
public static partial class VimorEffectTable
{
    public sealed class Row
    {
        [MemberOf<CharacterBehaviour.ID>] public int charBehavID;
        public string characterBehaviour = ""; // for the eye only
        [MemberOf<BallBehaviour.ID>] public int ballBehavID; // with the trigger Ball: what starts the effect
        public string ballBehaviour = ""; // for the eye only
        [MemberOf<CharacterBehaviour.ID>] public int ballCharBehavID; // the action that sent the ball
        public string eventTrigger = ""; // Character: with the action; Ball: with the ball's state
        [RowOf(typeof(CharacterTable))] public int characterID; // a model with effects of its own; 0 for all others

        // Effects on the ball, and at the rim after a goal.
        [RowOf(typeof(FXTable))] public string ballFxFileName = "";
        [RowOf(typeof(FXTable))] public string goalInFxFileName = "";

        // The ball's effect fades after the shot, within so many seconds after a goal or a miss.
        public bool shouldFadeOut;
        public float goalInFadeOutDuration;
        public float noGoalFadeOutDuration;

        public bool followBall; // the effect moves with the ball
        public bool showPercent; // the chance of the shot shows too

        // Read by nothing.
        public bool enableEmit;
        public string changeMaterial = "";
    }
}
