namespace Ko;

/// <summary>The texts of the current language by key.</summary>
public sealed partial class LocalizationManager
{
    private static readonly Dictionary<string, string> s_texts = [];

    /// <summary>The text of a key; the key itself when there is none.</summary>
    public static string? GetStringByID(string? id) => id is null ? null : s_texts.GetValueOrDefault(id, id);
}
