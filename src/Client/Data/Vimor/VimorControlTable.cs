using Tables;

/// <summary>Which special moves a rule may make active in place of a character's first one.</summary>
[Table("assets/zanragame/res/tables/vimorcontrol.csv")]
public static partial class VimorControlTable
{
    public sealed class Row
    {
        public int characterID;
        public int charBehavID;
        public int triggerBallBehavID;
        public int triggerGameBehavID;
        public bool triggerIsAttackTeam;
        public bool triggerIsBallOwner;
        public string triggerFunction = "";
    }
}
