using System.Numerics;

namespace Sideline;

/// <summary>A see-through picture stretched over triangles between points of the world.</summary>
public sealed class PictureMesh : Component
{
    /// <summary>What is shown; a plain surface when there is none.</summary>
    public Picture? Picture { get; set; }

    /// <summary>Multiplies the picture's colours; alpha makes it see-through.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The points, each with its place on the picture from the bottom left.</summary>
    public List<(Vector3 Position, Vector2 Uv)> Corners { get; } = [];

    /// <summary>Each triangle as the numbers of its corners.</summary>
    public List<(int A, int B, int C)> Triangles { get; } = [];

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Drawables.Meshes.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Meshes.Remove(this);
}
