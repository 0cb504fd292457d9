using System.Numerics;
using Sideline;

namespace Ko;

/// <summary>Lets the picture of the billboard beside it run any way.</summary>
public sealed class UVScroll : Component
{
    // Pictures a second.
    public float XSpeed;
    public float YSpeed;

    public float OffsetX { get; private set; }

    public float OffsetY { get; private set; }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        (OffsetX, OffsetY) = (OffsetX + (XSpeed * Time.Delta), OffsetY + (YSpeed * Time.Delta));
        Get<Billboard>()?.Offset = new Vector2(OffsetX, OffsetY);
    }
}
