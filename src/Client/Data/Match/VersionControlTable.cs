using Tables;

/// <summary>Switches for features, by region.</summary>
[Table("assets/zanragame/res/tables/versioncontrol.csv")]
public static partial class VersionControlTable
{
    public sealed class Row
    {
        [Key, MemberOf<VersionControlEnum>] public string VERSION_TYPE = "";
        public bool DEV;
        public bool CHN; // the one that counts
        public bool KOR;
        public bool TWN;
        public bool USA;
    }
}
