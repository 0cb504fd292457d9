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

        // The players whom it is for; empty for all.
        [MemberOf<Zanra.SoundManager.SoundEffect.BodyType>(AnyCase = true)]
        public string bodyType = "";

        // For the eye only.
        public float others;
        public string comment = "";
    }
}
