namespace Sideline;

/// <summary>A simple see-through body, for showing places and ranges while something is being made.</summary>
public sealed class Primitive : Component
{
    /// <summary>The body's shape; the object's scale makes it larger.</summary>
    public PrimitiveType Type { get; set; }

    /// <summary>The body's colour.</summary>
    public Color Color { get; set; } = Color.White;

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Drawables.Primitives.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Primitives.Remove(this);
}
