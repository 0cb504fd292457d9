namespace Ko;

/// <summary>A text that follows its key and the language.</summary>
public static partial class LocalizedText
{
    /// <summary>The text of a key in the current language; the key itself when there is none.</summary>
    public static string? GetTranslateText(string? key) => LocalizationManager.GetStringByID(key);
}
