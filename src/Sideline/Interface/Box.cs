using System.Numerics;

namespace Sideline;

/// <summary>An upright rectangle in the units of a canvas; y runs downward.</summary>
/// <param name="X">The left side.</param>
/// <param name="Y">The upper side.</param>
/// <param name="W">The width.</param>
/// <param name="H">The height.</param>
public readonly record struct Box(float X, float Y, float W, float H)
{
    /// <summary>The right side.</summary>
    public float Right => X + W;

    /// <summary>The lower side.</summary>
    public float Bottom => Y + H;

    /// <summary>The middle of the box.</summary>
    public Vector2 Centre => new(X + (W / 2), Y + (H / 2));

    /// <summary>The box without a border of these widths at its sides.</summary>
    public Box Inset(float dx, float dy) => new(X + dx, Y + dy, W - (2 * dx), H - (2 * dy));

    /// <summary>The box moved by some units.</summary>
    public Box Move(float dx, float dy) => new(X + dx, Y + dy, W, H);

    /// <summary>The largest box in the middle of this one that has the shape of these sides.</summary>
    public Box Fit(float width, float height)
    {
        float scale = MathF.Min(W / width, H / height);
        return Inset((W - (width * scale)) / 2, (H - (height * scale)) / 2);
    }

    /// <summary>Whether the two have a place in common.</summary>
    public bool Meets(Box other) => X < other.Right && other.X < Right && Y < other.Bottom && other.Y < Bottom;

    /// <summary>Whether a point lies inside.</summary>
    public bool Holds(Vector2 point) => point.X >= X && point.X < Right && point.Y >= Y && point.Y < Bottom;
}
