using Tables;

/// <summary>The cheerleaders that can come along with a character.</summary>
[Table("assets/zanrashare/res/tables/npclist.csv")]
public static partial class NPCListTable
{
    public sealed class Row
    {
        [Key] public int NpcID;

        // Read by nothing.
        public string NameKey = "";
        public int Grade;
        [Asset("{0}.prefab")] public string Model = "";
        [Asset(Zanra.UICheerLeaderNametag.LeaguePath)] public string ClubLeague = "";
    }
}
