using System.Numerics;

namespace Sideline;

/// <summary>
/// A painted square at height 0 that keeps the shadows of everything fixed and shows those of figures live.
/// </summary>
public sealed class PaintedFloor : Component
{
    /// <summary>What is painted on the floor: columns run along x, rows along z.</summary>
    public Picture? Picture { get; set; }

    /// <summary>The x and z of the floor's corner with the smallest coordinates.</summary>
    public Vector2 Corner { get; set; }

    /// <summary>The length of the floor's sides, in metres.</summary>
    public float Extent { get; set; } = 25;

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        Engine.Drawables.Floors.Add(this);
        Engine.Drawables.Expect(Picture);
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Floors.Remove(this);
}
