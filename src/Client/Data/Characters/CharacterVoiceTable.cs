using Tables;

/// <summary>What characters say, at which moment and to whom.</summary>
[Table("assets/zanragame/res/tables/charactervoice.csv")]
public static partial class CharacterVoiceTable
{
    public sealed class Row
    {
        public string AnimationName = ""; // the clip that begins, or another moment such as Win or Three Point
        public string FileName = ""; // a clip in the character's voice folder
        public int Time; // tenths of a second until it is heard
        [MemberOf<Zanra.SoundManager.Type>(AnyCase = true)] public string Type = ""; // who hears it; empty is ALL
        public int Term; // tenths of a second in which the moment stays silent
    }
}
