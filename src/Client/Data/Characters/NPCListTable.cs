using Tables;

/// <summary>The cheerleaders that can come along with a character.</summary>
[Table("assets/zanrashare/res/tables/npclist.csv")]
public static partial class NPCListTable
{
    public sealed class Row
    {
        public int NpcID;
        public string NameKey = "";
        public int Grade;
        public string Model = "";
        public string ClubLeague = "";
    }
}
