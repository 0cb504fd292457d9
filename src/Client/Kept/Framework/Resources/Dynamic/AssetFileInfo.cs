using Sideline;

/// <summary>What is known of one asset of a downloaded bundle.</summary>
public sealed class AssetFileInfo
{
    public string name = "";
    public string hash = "";
    public string meta_hash = "";
    public IAsset? obj;
}
