using System.Numerics;

namespace Sideline;

/// <summary>Feels fingers in a circle around the middle of its object's place.</summary>
public sealed class RoundTouchable : Touchable
{
    /// <summary>
    /// How far from its middle the control feels fingers, in canvas units; 0 for as far as its place.
    /// </summary>
    public float Radius { get; set; }

    /// <summary>Moves the circle away from the middle.</summary>
    public Vector2 Offset { get; set; }

    /// <inheritdoc/>
    public override bool Covers(Vector2 point)
    {
        Box box = Box;
        float radius = Radius > 0 ? Radius : Math.Min(box.W, box.H) / 2;
        return Vector2.DistanceSquared(Unscaled(Object, point), box.Centre + Offset) <= radius * radius;
    }
}
