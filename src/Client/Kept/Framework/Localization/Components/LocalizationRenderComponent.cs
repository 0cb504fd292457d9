using Sideline;

/// <summary>Gives a picture in the world its variant in the player's language.</summary>
public sealed class LocalizationRenderComponent : Component
{
    /// <summary>Whether there is anything to give.</summary>
    public RendererType rendererType;

    /// <summary>The path of the picture.</summary>
    public string resPath = "";

    public enum RendererType
    {
        None = 0,
        SpriteRender = 1,
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        if (rendererType == RendererType.SpriteRender && Get<Billboard>() is { } board
            && AssetBundleLoader.LoadTexture(resPath) is { } picture)
        {
            board.Picture = picture;
        }
    }
}
