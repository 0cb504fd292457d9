using System.Numerics;

namespace Sideline;

/// <summary>
/// A shape at its place in the world. It knows no scene, so whoever computes flights ahead of the game
/// uses the same solids as the game.
/// </summary>
public abstract class Solid
{
    /// <summary>How the solid answers what strikes it.</summary>
    public Surface Surface { get; init; }

    /// <summary>The component that this is the shape of, if any.</summary>
    public Collider? Collider { get; init; }

    /// <summary>The lowest corner of the upright box round it.</summary>
    public abstract Vector3 Low { get; }

    /// <summary>The highest corner of the upright box round it.</summary>
    public abstract Vector3 High { get; }

    /// <summary>The shortest way from this to a point.</summary>
    public abstract Gap To(Vector3 point);

    /// <summary>
    /// How far a ray runs before it enters this from outside. A ray that begins inside enters nothing.
    /// </summary>
    /// <param name="from">Where the ray begins.</param>
    /// <param name="direction">Its unit direction.</param>
    /// <param name="length">Its length.</param>
    /// <param name="distance">The way to the entry.</param>
    /// <param name="normal">The direction in which the skin looks there.</param>
    public virtual bool Enters(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        const float Skin = 1e-4f;
        const int MostStrides = 128;
        distance = 0;
        Gap gap = To(from);
        normal = gap.Normal;
        if (gap.Distance <= 0)
        {
            return false;
        }

        // No solid is nearer than the gap, so a stride of that length cannot jump over one.
        for (int i = 0; i < MostStrides && distance <= length; i++)
        {
            if (gap.Distance < Skin)
            {
                normal = gap.Normal;
                return Vector3.Dot(direction, normal) < 0;
            }

            distance += gap.Distance;
            gap = To(from + (direction * distance));
        }

        return false;
    }

    /// <summary>
    /// Whether a point is nearer to the upright box round this than a distance. Quick, and never wrongly false.
    /// </summary>
    public bool IsWithin(Vector3 point, float distance)
    {
        Vector3 apart = point - Vector3.Clamp(point, Low, High);
        return apart.LengthSquared() < distance * distance;
    }
}
