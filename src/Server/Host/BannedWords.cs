namespace BackEnd;

/// <summary>The words that nobody may write to others. The client checks them too, but a changed one need not.</summary>
internal static class BannedWords
{
    private static readonly WordFilter s_filter = new(Embedded.Text("Tables/Shield.csv"));

    public static bool AreIn(string text) => s_filter.HasBanned(text);

    /// <summary>Refuses a text that has any, or a name that nobody may have.</summary>
    public static string Check(string text, bool isName = false) => s_filter.HasBanned(text, isName)
        ? throw Refusal.Toast("This text has words that may not be used.", "文字中含有不能使用的内容。")
        : text;
}
