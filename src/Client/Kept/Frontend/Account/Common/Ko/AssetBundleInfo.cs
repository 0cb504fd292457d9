using Sideline;

namespace Ko;

/// <summary>An open bundle, and how many use it.</summary>
public sealed class AssetBundleInfo(Bundle bundle)
{
    public Bundle m_AssetBundle = bundle;
    public int m_ReferencedCount;
}
