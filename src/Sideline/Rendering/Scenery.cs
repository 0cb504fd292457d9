namespace Sideline;

/// <summary>Shows a mesh that stands still, in the world's own coordinates.</summary>
public sealed class Scenery : Component
{
    /// <summary>Its shape.</summary>
    public MeshData? Mesh { get; set; }

    /// <summary>What is painted on it; none for plain vertex colours.</summary>
    public Picture? Picture { get; set; }

    /// <summary>How it is drawn.</summary>
    public SceneryStyle Style { get; set; }

    /// <summary>Whether it throws a shadow on floor and players. Thin cables would scratch faces.</summary>
    public bool CastsShadow { get; set; }

    /// <summary>Things of a low order are drawn first: near ones, so that what they hide costs nothing.</summary>
    public int Order { get; set; }

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Drawables.Scenery.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Scenery.Remove(this);
}
