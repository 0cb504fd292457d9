/// <summary>What scripts and texts for them need of the program.</summary>
public static partial class LuaUtil
{
    /// <summary>Turns written line breaks of every kind into real ones.</summary>
    public static string FormatReturnText(string text) => text
        .Replace("\\r\\n", "\n", StringComparison.Ordinal)
        .Replace("\\n", "\n", StringComparison.Ordinal)
        .Replace("\\r", "\n", StringComparison.Ordinal);
}
