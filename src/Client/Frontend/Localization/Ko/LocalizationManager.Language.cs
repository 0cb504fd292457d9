namespace Ko;

/// <content>The language that texts are shown in.</content>
public sealed partial class LocalizationManager
{
    private Language _language = Language.KOR;

    public static LocalizationManager Instance { get; } = new();

    public Language GetLanguage() => _language;

    public void SetLanguage(Language language) => _language = language;
}
