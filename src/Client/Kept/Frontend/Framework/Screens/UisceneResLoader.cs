using Sideline;

/// <summary>Shows the game's mark on a loading view, or another image in its place.</summary>
public sealed class UisceneResLoader : Component
{
    private const string DefaultPath = "assets/zanralobby/res/images/login/logobig_00";

    public string m_Path = DefaultPath;

    private DrawingView? m_Image;

    /// <inheritdoc/>
    protected override void OnCreated() => m_Image = Get<DrawingView>();

    /// <inheritdoc/>
    protected override void OnEnabled()
        => m_Image?.Drawing = AssetBundleLoader.LoadSprite(m_Path) ?? AssetBundleLoader.LoadSprite(DefaultPath);
}
