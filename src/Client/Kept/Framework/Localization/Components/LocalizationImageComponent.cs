using Ko;
using Sideline;

/// <summary>Gives an image its picture in the player's language.</summary>
public sealed class LocalizationImageComponent : Component
{
    private DrawingView? image;

    /// <summary>The path of the picture.</summary>
    public string resPath = "";

    /// <summary>The language that a tool shows.</summary>
    public Language EditorLanguage = Language.ENG;

    /// <inheritdoc cref="resPath"/>
    public string ResPath { get => resPath; set => resPath = value; }

    /// <inheritdoc/>
    protected override void OnCreated() => image = Get<DrawingView>();

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        if (image != null && resPath.Length > 0)
        {
            image.Drawing = AssetBundleLoader.LoadSprite(resPath);
        }
    }
}
