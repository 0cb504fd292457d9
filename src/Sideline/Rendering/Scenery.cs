using System.Numerics;

namespace Sideline;

/// <summary>Shows a mesh that stands still, in the world's own coordinates.</summary>
public sealed class Scenery : Component
{
    /// <summary>The scenery's shape.</summary>
    public MeshData? Mesh { get; set; }

    /// <summary>What is painted on the scenery; none for plain vertex colours.</summary>
    public Picture? Picture { get; set; }

    /// <summary>How the scenery is lit and drawn.</summary>
    public SceneryStyle Style { get; set; }

    /// <summary>Whether the scenery throws a shadow on floor and figures. Thin cables would scratch faces.</summary>
    public bool CastsShadow { get; set; }

    /// <summary>How many of the people on a card have risen and cheer, from none at 0 to all at 1.</summary>
    public float Excitement { get; set; }

    /// <summary>Things of a low order are drawn first: near ones, so that what they hide costs nothing.</summary>
    public int Order { get; set; }

    /// <summary>Which of the scene's light maps falls on the scenery; -1 for none.</summary>
    public int LightMap { get; set; } = -1;

    /// <summary>Scale (x, y) and offset (z, w) from the mesh's picture coordinates to those of the light map.</summary>
    public Vector4 LightMapPlace { get; set; } = new(1, 1, 0, 0);

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        Engine.Drawables.Scenery.Add(this);
        Engine.Drawables.Expect(Picture);
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Scenery.Remove(this);
}
