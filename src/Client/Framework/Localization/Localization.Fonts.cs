using Sideline;

/// <content>Faces that go with a language.</content>
public sealed partial class Localization
{
    /// <summary>
    /// Gives every label under an object that names its own face and size those of the current language.
    /// </summary>
    public static void LocalizeFonts(Transform root)
    {
        if (!FontLocalization.IsLoaded)
        {
            return;
        }

        foreach (Label label in root.Object.GetAllInChildren<Label>(inactiveToo: true))
        {
            if (FontLocalization.GetLocalizedFontData(label.Font, (int)label.Size) is { Path.Length: > 0 } data)
            {
                (label.Font, label.Size) = (data.Name, data.Size);
            }
        }
    }
}
