using Tables;

/// <summary>Body values of a character, found by the stat id of its row in the character table.</summary>
[Table("assets/zanragame/res/tables/stat.csv")]
public static partial class StatTable
{
    public sealed class Row
    {
        [Key] public string id = "";
        public float speed; // metres a second

        // Read by nothing.
        public float speedCloseout;
        public float jump;

        public float power; // strength of the body, when two players meet

        // Read by nothing.
        public float nearDunkRange;
        public float middleDunkRange;
        public float farDunkRange;

        public float reboundHandRange; // metres

        // Read by nothing.
        public float twoPointShoot;
        public float threePointShoot;
        public float steal;
        public float block;
        public float layup;
        public float nearDunk;
        public float middleDunk;
        public float farDunk;
        public float markedShootPanelty;
        public float floaterPanelty;
        public float hookshotPanelty;
        public float fadeawayPanelty;
        public float doubleclutchPanelty;
        public float jumphookshotPanelty;

        // Percent of chance to fall at a screen, for each point of power that the screener has more.
        public float screenFalldown;

        public float stunDefstance; // percent of chance to be stunned by a defender of equal power
    }
}
