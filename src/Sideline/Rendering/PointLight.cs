namespace Sideline;

/// <summary>A small lamp without shadows: it shines in the air and lights the floor within its range.</summary>
public sealed class PointLight : Component
{
    /// <summary>The light's colour.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>How bright the light is; 1 is an ordinary lamp.</summary>
    public float Intensity { get; set; } = 1;

    /// <summary>How far the light reaches, in metres.</summary>
    public float Range { get; set; } = 10;

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Drawables.Lights.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Lights.Remove(this);
}
