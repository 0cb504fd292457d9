using System.Numerics;

namespace Sideline;

/// <summary>A lamp that is seen shining, with a beam down to the floor when it has a place to point at.</summary>
public sealed class Glow : Component
{
    /// <summary>The glow's colour; alpha is its strength.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The width of the shine in metres.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Whether a beam can be seen.</summary>
    public bool HasBeam { get; set; }

    /// <summary>Where the beam ends.</summary>
    public Vector3 BeamEnd { get; set; }

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Drawables.Glows.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Glows.Remove(this);
}
