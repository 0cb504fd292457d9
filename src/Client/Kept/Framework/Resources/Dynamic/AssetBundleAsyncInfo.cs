using Sideline;

/// <summary>An asset that somebody asked for, and who is told.</summary>
public sealed class AssetBundleAsyncInfo
{
    public Bundle? assetBundle;
    public string path = "";
    public Type type = typeof(IAsset);
    public SceneObject? eventListener;
    public string methodName = "";
    public object? param;
    public IAsset? asset;
}
