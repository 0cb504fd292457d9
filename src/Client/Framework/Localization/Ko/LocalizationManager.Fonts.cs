using Sideline;

namespace Ko;

public sealed partial class LocalizationManager
{
    /// <summary>
    /// Gives every label below an object the face and size that the player's language has for its own.
    /// </summary>
    public static void LocalizeGameObject(SceneObject root) => Localization.LocalizeFonts(root.Transform);

    /// <summary>Nothing: the tables are read when the language is known.</summary>
    public static void GetTextAsset(List<TextAsset> texts)
    {
    }
}
