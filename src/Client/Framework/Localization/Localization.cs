using Ko;
using Sideline;

/// <summary>Texts by key. Everything that the client shows goes through <see cref="Localize"/>.</summary>
public sealed partial class Localization : Component
{
    /// <summary>The text of a key in the current language; the key itself when there is none.</summary>
    public static string Localize(string? key) => LocalizedText.GetTranslateText(key)!;
}
