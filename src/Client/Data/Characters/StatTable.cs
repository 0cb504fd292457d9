using Tables;

/// <summary>Body values of a character, found by the stat id of its row in the character table.</summary>
[Table("assets/zanragame/res/tables/stat.csv")]
public static partial class StatTable
{
    public sealed class Row
    {
        public string id = "";
        public float speed;
        public float speedCloseout;
        public float jump;
        public float power;
        public float nearDunkRange;
        public float middleDunkRange;
        public float farDunkRange;
        public float reboundHandRange;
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
        public float screenFalldown;
        public float stunDefstance;
    }
}
