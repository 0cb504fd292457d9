using Tables;

/// <summary>How much each deed counts in a player's rating, by position.</summary>
[Table("assets/zanragame/res/tables/mvprule.csv")]
public static partial class MvpRuleTable
{
    public sealed class Row
    {
        [Key, Needs("C", "PF", "SF", "PG", "SG")] public string chartype = "";
        public float threepoint;
        public float doublepoint;
        public float rebound;
        public float assist;
        public float steal;
        public float block;
        public float looseball;
        public float pass;
    }
}
