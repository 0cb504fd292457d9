namespace Sideline;

/// <summary>A ring on the floor around its object, which says whose player stands there.</summary>
public sealed class FloorRing : Component
{
    /// <summary>The ring's colour; alpha makes it see-through.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The outer radius in metres.</summary>
    public float Radius { get; set; } = 0.55f;

    /// <summary>How wide the ring is, in metres; as wide as its radius it is a disc.</summary>
    public float Width { get; set; } = 0.07f;

    /// <summary>Where the ring begins, in degrees from the world's x axis toward its z axis.</summary>
    public float Begin { get; set; }

    /// <summary>How far round the ring goes from there, in degrees.</summary>
    public float Opening { get; set; } = 360;

    /// <summary>Whether it turns and grows with its object, whose x axis then takes the place of the world's.</summary>
    public bool Follows { get; set; }

    /// <summary>Whether its outline is seen through whoever stands before it.</summary>
    public bool ShinesThrough { get; set; }

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Drawables.Rings.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Rings.Remove(this);
}
