using Sideline;

/// <summary>A bundle that was registered by its address, whether or not it is loaded.</summary>
public sealed class AssetBundleInfo(string path, int version)
{
    public readonly string path = path;
    public readonly int version = version;
    public readonly Dictionary<string, AssetFileInfo> assetList = new(StringComparer.Ordinal);

    /// <summary>The bundle while it is loaded.</summary>
    public Bundle? assetBundle { get; private set; }

    /// <summary>Whether it belongs to a scene and comes and goes with it.</summary>
    public bool IsDynamic() => path.Contains("scenes_", StringComparison.Ordinal);

    /// <summary>Whether it stays loaded.</summary>
    public bool IsStatic() => !IsDynamic();

    /// <summary>What is known of an asset, or none.</summary>
    public AssetFileInfo? GetFileInfo(string name) => assetList.GetValueOrDefault(name);

    /// <summary>Whether the loaded bundle has an asset.</summary>
    public bool IsExist(string name) => assetBundle?.Read(name) is not null;

    /// <summary>An asset of the loaded bundle, or none.</summary>
    public IAsset? Load(string name, Type type) => (IAsset?)assetBundle?.Load(name, type);

    /// <summary>Takes the loaded bundle.</summary>
    public void LoadAssetFileInfo(Bundle? bundle) => assetBundle = bundle;

    /// <summary>Lets the bundle go; what was taken from it lives on.</summary>
    public void Unload()
    {
        assetBundle?.Close();
        assetBundle = null;
    }
}
