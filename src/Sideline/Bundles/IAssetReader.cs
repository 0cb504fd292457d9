namespace Sideline;

/// <summary>
/// Reads a kind of asset that only the game knows. Every public class of this sort in the game's assembly is found by
/// itself and made once for each library.
/// </summary>
public interface IAssetReader
{
    /// <summary>The kind under which bundles hold such assets.</summary>
    string Kind { get; }

    /// <summary>What the assets are.</summary>
    Type Type { get; }

    /// <summary>Makes the asset; others that it needs come from the source.</summary>
    IAsset Read(BundleItem item, IAssetSource assets);
}
