using Tables;

/// <summary>The sound effects and the keys that play them.</summary>
[Table("assets/zanragame/res/tables/sound.csv")]
public static partial class SoundTable
{
    public sealed class Row
    {
        [Key] public int id;
        public string gameSound = ""; // what plays it; several clips may share a key
        public string clipName = "";
        public string bodyType = ""; // for None, Heavy or Light players; empty is None

        // For the eye only.
        public float others;
        public string comment = "";
    }
}
