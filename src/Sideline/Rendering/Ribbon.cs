using System.Numerics;

namespace Sideline;

/// <summary>A band through points of the world that always shows its broad side to the camera.</summary>
public class Ribbon : Component
{
    /// <summary>The points, from its beginning to its end.</summary>
    public List<Vector3> Points { get; set; } = [];

    /// <summary>Width in metres at the beginning.</summary>
    public float Width { get; set; } = 0.05f;

    /// <summary>Width in metres at the end.</summary>
    public float EndWidth { get; set; } = 0.05f;

    /// <summary>Colour at the beginning.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Colour at the end.</summary>
    public Color EndColor { get; set; } = Color.White;

    /// <summary>What runs along the ribbon and takes its colour; none for a plain one.</summary>
    public Picture? Picture { get; set; }

    /// <summary>After how many metres the picture repeats.</summary>
    public float Tile { get; set; } = 1;

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Drawables.Ribbons.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Ribbons.Remove(this);
}
