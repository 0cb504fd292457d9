using System.Numerics;
using Sideline;

// A namespace of its own, or this would hide the engine's Curve from the whole game.
namespace Graphics;

/// <summary>A dashed line that bends from one corner of its place to the opposite one.</summary>
public sealed class Curve : MeshView
{
    private const float WidthFactor = 0.6f;

    public Sideline.Curve m_Curve = new();

    /// <summary>The line is 0.6 times as wide.</summary>
    public float m_LineWidth = 1;

    /// <summary>The step from one piece of the line to the next, in canvas units across.</summary>
    public float Acc = 2;

    /// <summary>The first point that bends the line, from the pivot.</summary>
    public Vector3 pos11;

    /// <summary>The second point that bends the line, from the pivot.</summary>
    public Vector3 pos22;

    /// <summary>The colour of the gaps.</summary>
    public Color _alpha_color;

    /// <summary>Whether the line rises from the bottom left; else it falls from the top left.</summary>
    public bool left;

    /// <summary>Where in each dash the gap begins, as a share of the width.</summary>
    public float _len1;

    /// <summary>Where the gap ends, and the next dash begins.</summary>
    public float _len2;

    private float _seprate;

    /// <summary>The value of <see cref="m_Curve"/>, counted from the pivot.</summary>
    public float CalcY(float x) => m_Curve.At(x) - PlaceRect.Of(Object).Pivot.Y;

    public override FlatMesh Build()
    {
        (Vector2 low, Vector2 high) = Room;
        Vector2 last = new(low.X, left ? low.Y : high.Y);
        Vector2 end = new(high.X, left ? high.Y : low.Y);
        FlatMesh mesh = new();
        float before = _seprate = 0;
        for (float x = low.X; x < high.X && Acc > 0; x += Acc)
        {
            float t = (x - low.X) / (high.X - low.X);
            _seprate += t - before;
            bool isGap = _seprate > _len1 && _seprate < _len2;
            _seprate = _seprate >= _len2 ? 0 : _seprate;
            Vector2 next = Bend(last, end, t);
            mesh.AddQuad(FlatMesh.Stroke(last, next, WidthFactor * m_LineWidth), isGap ? _alpha_color : Tint);
            (last, before) = (next, t);
        }

        for (int i = 0; i < mesh.Corners.Count - 4; i += 4)
        {
            mesh.Triangles.Add((i + 1, i + 2, i + 4));
            mesh.Triangles.Add((i + 1, i + 2, i + 7));
        }

        return mesh;
    }

    private Vector2 Bend(Vector2 from, Vector2 to, float t)
    {
        float rest = 1 - t;
        return (rest * rest * rest * from) + (3 * rest * t * ((rest * pos11) + (t * pos22)).AsVector2())
            + (t * t * t * to);
    }
}
