using System.Numerics;

namespace Sideline;

/// <summary>
/// A widget that makes its own triangles. It is asked for them after <see cref="Widget.Invalidate"/>, and when its
/// place has changed.
/// </summary>
public abstract class MeshView : Widget
{
    private Color _tint = Color.White;

    /// <summary>The main colour of the triangles.</summary>
    public Color Tint { get => _tint; set => Change(ref _tint, value); }

    /// <summary>The point of the canvas that the corners count from.</summary>
    internal Vector2 Origin
    {
        get
        {
            Anchor pivot = Get<Place>() is { } place ? place.Pivot ?? place.At : Anchor.TopLeft;
            return Box.Centre + (new Vector2(pivot.Across * Box.W, pivot.Down * Box.H) / 2);
        }
    }

    /// <summary>The bottom left and top right corner of its place, counted like the corners of its mesh.</summary>
    protected (Vector2 Low, Vector2 High) Room
        => (new(Box.X - Origin.X, Origin.Y - Box.Bottom), new(Box.Right - Origin.X, Origin.Y - Box.Y));

    /// <summary>The triangles as they are now.</summary>
    public abstract FlatMesh Build();
}
