using Tables;

/// <summary>The announcer's lines.</summary>
[Table("assets/zanragame/res/tables/mcvoice.csv")]
public static partial class MCVoiceTable
{
    public sealed class Row
    {
        public string Behaviour = "";
        public string Timing = "";
        public string Type = "";
        public string FileName = "";
        public string Female = "";
        public string Eng = "";
    }
}
