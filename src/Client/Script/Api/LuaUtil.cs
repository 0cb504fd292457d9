/// <summary>What scripts and texts for them need of the program.</summary>
public static partial class LuaUtil
{
    /// <summary>Sets the language that the client is shown in, by its number.</summary>
    public static void SetLocalUserDataLanguage(int value) => Ko.LocalUserData.language = (Ko.Language)value;

    /// <summary>Turns written line breaks of every kind into real ones.</summary>
    public static string FormatReturnText(string text) => text
        .Replace("\\r\\n", "\n", StringComparison.Ordinal)
        .Replace("\\n", "\n", StringComparison.Ordinal)
        .Replace("\\r", "\n", StringComparison.Ordinal);
}
