using System.Text;
using Sideline;

namespace Zanra;

/// <summary>
/// Reads the record of a clip, which in a bundle is the path of that clip: the clip itself knows the rest.
/// </summary>
public sealed class CharacterAnimationReader : IAssetReader
{
    /// <inheritdoc/>
    public string Kind => "character animation";

    /// <inheritdoc/>
    public Type Type => typeof(CharacterAnimation);

    /// <inheritdoc/>
    public IAsset Read(BundleItem item, IAssetSource assets)
    {
        string clipPath = Encoding.UTF8.GetString(item.Bytes.Span);
        return new CharacterAnimation(
            Path.GetFileNameWithoutExtension(item.Path), (AnimationClip?)assets.Load(clipPath, typeof(AnimationClip)));
    }
}
