using System.Numerics;

namespace Sideline;

/// <summary>
/// Signed distance functions in metres: negative inside a shape, positive outside, zero on its surface.
/// Shapes are combined with smooth unions, so limbs grow out of a torso without a seam.
/// </summary>
public static class Sdf
{
    /// <summary>The signed distance of a point from a sphere.</summary>
    public static float Sphere(Vector3 p, Vector3 centre, float radius) => (p - centre).Length() - radius;

    /// <summary>A ball stretched along the axes; exact on its surface, nearly so around it.</summary>
    public static float Ellipsoid(Vector3 p, Vector3 centre, Vector3 radii)
    {
        p -= centre;
        float scaled = (p / radii).Length();
        float gradient = (p / (radii * radii)).Length();
        return gradient < 1e-5f
            ? -MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z))
            : scaled * (scaled - 1) / gradient;
    }

    /// <summary>How far along the segment the nearest point lies, 0 at <paramref name="a"/> and 1 at b.</summary>
    public static float SegmentFraction(Vector3 p, Vector3 a, Vector3 b)
    {
        Vector3 ab = b - a;
        return Math.Clamp(Vector3.Dot(p - a, ab) / Vector3.Dot(ab, ab), 0, 1);
    }

    /// <summary>The way to the nearest point of a line.</summary>
    public static float SegmentDistance(Vector3 p, Vector3 a, Vector3 b) =>
        (p - Vector3.Lerp(a, b, SegmentFraction(p, a, b))).Length();

    /// <summary>A capsule whose radius runs from <paramref name="radiusA"/> to <paramref name="radiusB"/>.</summary>
    public static float Capsule(Vector3 p, Vector3 a, Vector3 b, float radiusA, float radiusB)
    {
        float t = SegmentFraction(p, a, b);
        return (p - Vector3.Lerp(a, b, t)).Length() - (radiusA + (radiusB - radiusA) * t);
    }

    /// <summary>A box with round edges.</summary>
    public static float RoundBox(Vector3 p, Vector3 centre, Vector3 halfSize, float cornerRadius)
    {
        Vector3 q = Vector3.Abs(p - centre) - halfSize + new Vector3(cornerRadius);
        float outside = Vector3.Max(q, Vector3.Zero).Length();
        float inside = MathF.Min(MathF.Max(q.X, MathF.Max(q.Y, q.Z)), 0);
        return outside + inside - cornerRadius;
    }

    /// <summary>Union with a fillet; <paramref name="blend"/> is the width of the fillet in metres.</summary>
    public static float Union(float a, float b, float blend)
    {
        float h = MathF.Max(blend - MathF.Abs(a - b), 0) / blend;
        return MathF.Min(a, b) - h * h * blend * 0.25f;
    }

    /// <summary>What two shapes have in common, with a soft edge.</summary>
    public static float Intersect(float a, float b, float blend) => -Union(-a, -b, blend);

    /// <summary>A shape with another cut out of it.</summary>
    public static float Subtract(float a, float cut, float blend) => Intersect(a, -cut, blend);

    /// <summary>Runs from 0 at <paramref name="from"/> to 1 at <paramref name="to"/> with soft ends.</summary>
    public static float SmoothStep(float from, float to, float x)
    {
        x = Math.Clamp((x - from) / (to - from), 0, 1);
        return x * x * (3 - 2 * x);
    }

    /// <summary>Unit surface direction by central differences; <paramref name="step"/> also smooths it.</summary>
    public static Vector3 Normal(Func<Vector3, float> field, Vector3 p, float step)
    {
        Vector3 dx = new(step, 0, 0);
        Vector3 dy = new(0, step, 0);
        Vector3 dz = new(0, 0, step);
        Vector3 gradient = new(
            field(p + dx) - field(p - dx),
            field(p + dy) - field(p - dy),
            field(p + dz) - field(p - dz));
        float length = gradient.Length();
        return length < 1e-9f ? Vector3.UnitY : gradient / length;
    }
}
