using Tables;

/// <summary>What characters say, at which moment and to whom.</summary>
[Table("assets/zanragame/res/tables/charactervoice.csv")]
public static partial class CharacterVoiceTable
{
    public sealed class Row
    {
        public string AnimationName = "";
        public string FileName = "";
        public int Time;
        public string Type = "";
        public int Term;
    }
}
