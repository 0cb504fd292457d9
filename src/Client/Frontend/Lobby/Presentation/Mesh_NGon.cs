using System.Numerics;
using Sideline;

/// <summary>A chart of six ratings from 0 to 1: a hexagon whose corners lie between its middle and its border.</summary>
public sealed class Mesh_NGon : MeshView
{
    public float Speed;
    public float Vertical;
    public float Power;
    public float Shot;
    public float Technic;
    public float Defence;

    private float[] _shown = [];

    public override FlatMesh Build()
    {
        (Vector2 low, Vector2 high) = Room;
        Vector2 middle = (low + high) / 2;
        FlatMesh mesh = new();
        mesh.Corners.Add((middle, Tint));
        foreach ((int corner, float rating) in _shown.Index())
        {
            (float across, float up) = MathF.SinCos(corner * MathF.Tau / 6);
            mesh.Corners.Add((
                middle + (new Vector2(across, up) * Math.Clamp(rating, 0, 1) * (high.Y - low.Y) / 2), Tint));
            mesh.Triangles.Add((0, ((corner + 1) % 6) + 1, corner + 1));
        }

        return mesh;
    }

    /// <inheritdoc/>
    protected override void OnLateFrame()
    {
        ReadOnlySpan<float> ratings = [Speed, Vertical, Power, Shot, Technic, Defence];
        if (!ratings.SequenceEqual(_shown))
        {
            _shown = ratings.ToArray();
            Invalidate();
        }
    }
}
