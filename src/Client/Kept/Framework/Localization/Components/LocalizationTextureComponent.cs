using Ko;
using Sideline;

/// <summary>Paints a piece of scenery with its picture in the player's language.</summary>
public sealed class LocalizationTextureComponent : Component
{
    /// <summary>Kept for scenes that set it: pictures are loaded the same way either way.</summary>
    public bool useLoadTexture = true;

    /// <summary>The path of the picture.</summary>
    public string resPath = "";

    /// <summary>The language that a tool shows.</summary>
    public Language EditorLanguage = Language.ENG;

    /// <inheritdoc cref="resPath"/>
    public string ResPath { get => resPath; set => resPath = value; }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        if (resPath.Length > 0 && Get<Scenery>() is { } scenery
            && AssetBundleLoader.LoadTexture(resPath) is { } picture)
        {
            scenery.Picture = picture;
        }
    }
}
