namespace Sideline;

/// <summary>A ring on the floor around its object, which says whose player stands there.</summary>
public sealed class FloorRing : Component
{
    /// <summary>The ring's colour; alpha makes it see-through.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The outer radius in metres.</summary>
    public float Radius { get; set; } = 0.55f;

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Drawables.Rings.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Rings.Remove(this);
}
