using Sideline;

/// <summary>Remembers the colour of an image that was darkened.</summary>
public sealed class MaskHelper : Component
{
    public Color OriginColor;

    /// <summary>Whether the image is dark now.</summary>
    public bool HasMask;
}
