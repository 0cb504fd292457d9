using Tables;
using Zanra;

/// <summary>Which special moves a rule may make active in place of a character's first one.</summary>
[Table("assets/zanragame/res/tables/vimorcontrol.csv")]
public static partial class VimorControlTable
{
    public sealed class Row
    {
        [RowOf(typeof(CharSetTable))] public int characterID;
        [MemberOf<CharacterBehaviour.ID>] public int charBehavID;

        // Read by nothing.
        [MemberOf<BallBehaviour.ID>] public int triggerBallBehavID;
        [MemberOf<GameBehaviour.ID>] public int triggerGameBehavID;
        public bool triggerIsAttackTeam;
        public bool triggerIsBallOwner;

        public string triggerFunction = ""; // COUPLE_FUNC: while the partner is ready for a move of two
    }
}
