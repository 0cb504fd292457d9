using System.Numerics;

namespace Sideline;

/// <summary>A flat shape of one colour on the floor, which moves and turns with its object.</summary>
public sealed class FloorPatch : Component
{
    /// <summary>The shape's colour; alpha makes it see-through.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>
    /// Four corners for each of its pieces, in metres from the object and in the order of their outline.
    /// </summary>
    public List<Vector3> Corners { get; set; } = [];

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Drawables.Patches.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Patches.Remove(this);
}
