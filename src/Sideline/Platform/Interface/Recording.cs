using System.Numerics;

namespace Sideline.Platform;

/// <summary>
/// Triangles of one widget, in pixels. They hold until the atlas is emptied or the window gets another size.
/// </summary>
internal sealed class Recording
{
    private readonly float _scale;
    private readonly int _generation;
    private Look _look;

    public Recording(TriangleBatch.Vertex[] vertices, float scale, int generation)
    {
        (Vertices, _scale, _generation) = (vertices, scale, generation);
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (TriangleBatch.Vertex vertex in vertices)
        {
            (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
        }

        Bounds = vertices.Length == 0 ? default : new Box(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    public TriangleBatch.Vertex[] Vertices { get; }

    public Box Bounds { get; }

    /// <summary>For how many frames it has looked the same.</summary>
    public int CalmFrames { get; private set; }

    /// <summary>The kept picture that it is part of.</summary>
    public object? Edition { get; set; }

    public bool Fits(Painter painter) => painter.Scale == _scale && painter.Atlas.Generation == _generation;

    /// <summary>Notes how it looks in this frame.</summary>
    public void Follow(in Look look)
    {
        CalmFrames = look == _look ? CalmFrames + 1 : 0;
        _look = look;
    }
}
