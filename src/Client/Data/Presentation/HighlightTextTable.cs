using Tables;

/// <summary>The captions of highlights.</summary>
[Table("assets/zanragame/res/tables/highlighttext.csv")]
public static partial class HighlightTextTable
{
    public sealed class Row
    {
        public int enumIndex;
        public string text = "";
    }
}
