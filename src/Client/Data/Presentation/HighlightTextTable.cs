using Tables;
using Zanra;

/// <summary>The captions of highlights.</summary>
[Table("assets/zanragame/res/tables/highlighttext.csv")]
public static partial class HighlightTextTable
{
    public sealed class Row
    {
        [Key, MemberOf<ReplayManager.HighlightSectionType>] public int enumIndex;
        [TextKey] public string text = "";
    }
}
