using System.Numerics;

namespace Sideline;

/// <summary>The light of a place: one lamp that throws shadows, and the tones of sun, shade and sky.</summary>
public sealed class Mood : Component
{
    /// <summary>The way toward the lamp.</summary>
    public Vector3 ToLight { get; set; } = new(-0.40f, 0.88f, -0.46f);

    /// <summary>The middle of the area in which shadows are drawn.</summary>
    public Vector3 LitCentre { get; set; } = new(0, 0, 7.5f);

    /// <summary>What shows where nothing is.</summary>
    public Color Background { get; set; } = new(0.082f, 0.071f, 0.18f);

    /// <summary>Multiplies the colours of what the lamp reaches.</summary>
    public Vector3 Light { get; set; } = new(1.04f, 0.97f, 0.88f);

    /// <summary>Multiplies the colours of what lies in shadow.</summary>
    public Vector3 Shade { get; set; } = new(0.36f, 0.33f, 0.62f);

    /// <summary>The glow along the dark side of figures.</summary>
    public Vector3 Rim { get; set; } = new(0.62f, 0.78f, 1);

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Drawables.Moods.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Moods.Remove(this);
}
