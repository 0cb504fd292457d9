using Tables;

/// <summary>The sound effects and the keys that play them.</summary>
[Table("assets/zanragame/res/tables/sound.csv")]
public static partial class SoundTable
{
    public sealed class Row
    {
        public int id;
        public string gameSound = "";
        public string clipName = "";
        public string bodyType = "";
        public float others;
        public string comment = "";
    }
}
