using Tables;
using Zanra;

/// <summary>The announcer's lines.</summary>
[Table("assets/zanragame/res/tables/mcvoice.csv")]
public static partial class MCVoiceTable
{
    public sealed class Row
    {
        public string Behaviour = ""; // the moment, in any letter case
        [MemberOf<MCU.Voice.Timing>(AnyCase = true)] public string Timing = ""; // empty is DEFAULT
        [MemberOf<MCU.Voice.Type>(AnyCase = true)] public string Type = ""; // which of the moment's variants

        // The same line by the man, by the woman, and in English.
        public string FileName = "";
        public string Female = "";
        public string Eng = "";
    }
}
