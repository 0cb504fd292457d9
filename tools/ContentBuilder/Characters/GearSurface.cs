using System.Numerics;
using static Sideline.Sdf;

namespace Sideline.ContentBuilder;

/// <summary>Things worn on the head, in metres around the centre of an average head.</summary>
internal static class GearSurface
{
    private static readonly Vector3 s_skull = new(0, 0.036f, -0.012f);
    private static readonly Vector3 s_skullSize = new(0.101f, 0.110f, 0.120f);

    /// <summary>A thing on a head, whose scalp is as far away as given: skin, and hair where it lies flat.</summary>
    public static float Distance(Gear gear, Vector3 q, float scalp) => gear switch
    {
        Gear.Cap => MathF.Min(Cap(q), Intersect(scalp - 0.008f, 0.052f - q.Y, 0.004f)),
        Gear.Beanie => MathF.Min(Beanie(q), Intersect(scalp - 0.012f, 0.036f - q.Y, 0.006f)),
        Gear.Bandana => Bandana(q, scalp),
        Gear.Glasses => Glasses(q),
        _ => Intersect(scalp - 0.0085f, MathF.Abs(q.Y - 0.062f - q.Z * 0.08f) - 0.0175f, 0.006f),
    };

    /// <summary>Where hair is pressed flat or tucked away; a bun or a tail sticks out.</summary>
    public static bool Covers(Gear gear, Vector3 q) => gear switch
    {
        Gear.Cap => q.Y > 0.056f && Shell(q, 0.090f) < 0,
        Gear.Beanie => q.Y > 0.040f && Shell(q, 0.075f) < 0,
        _ => false,
    };

    /// <summary>The skull, grown by a thickness.</summary>
    public static float Shell(Vector3 q, float thickness)
        => Ellipsoid(q, s_skull, s_skullSize + new Vector3(thickness));

    private static float Cap(Vector3 q)
    {
        float dome = Intersect(Shell(q, 0.022f), 0.050f - q.Y, 0.006f);
        float arch = q.Y - 0.062f + 4.2f * q.X * q.X + 0.22f * (q.Z - 0.10f);
        float brim = new Vector2(q.X / 0.078f, (q.Z - 0.115f) / 0.092f).Length() - 1;
        brim = Intersect(brim * 0.08f, MathF.Abs(arch) - 0.0065f, 0.004f);
        return Union(Union(dome, brim, 0.006f), Sphere(q, new(0, 0.168f, -0.012f), 0.011f), 0.004f);
    }

    private static float Beanie(Vector3 q)
    {
        float ribs = 0.0022f * MathF.Sin(MathF.Atan2(q.X, q.Z + 0.012f) * 26);
        float dome =
            Intersect(Ellipsoid(q, new(0, 0.052f, -0.018f), new(0.123f, 0.130f, 0.142f)), 0.034f - q.Y, 0.006f);
        float cuff = Intersect(Shell(q, 0.031f) + ribs, MathF.Abs(q.Y - 0.056f) - 0.021f, 0.008f);
        return Union(dome, cuff, 0.004f);
    }

    /// <summary>Tied behind the head, with two loose ends.</summary>
    private static float Bandana(Vector3 q, float scalp)
    {
        float cloth = Intersect(scalp - 0.007f, 0.058f + 0.35f * MathF.Min(0, q.Z) - q.Y, 0.005f);
        float knot = Sphere(q, new(0, 0.016f, -0.142f), 0.018f);
        float ends = MathF.Min(
            Capsule(q, new(0, 0.014f, -0.146f), new(-0.034f, -0.058f, -0.172f), 0.012f, 0.007f),
            Capsule(q, new(0, 0.014f, -0.146f), new(0.030f, -0.072f, -0.166f), 0.012f, 0.007f));
        return Union(Union(cloth, knot, 0.01f), ends, 0.006f);
    }

    private static float Glasses(Vector3 q)
    {
        Vector3 p = BodySurface.ToRightSide(q);
        Vector3 lens = p - new Vector3(0.037f, -0.001f, 0.121f);
        float ring = MathF.Abs(new Vector2(lens.X, lens.Y * 1.15f).Length() - 0.0285f);
        float frame = new Vector2(ring, lens.Z + lens.X * 0.28f).Length() - 0.0058f;
        float bridge = Capsule(p, new(0, 0.003f, 0.130f), new(0.010f, 0.003f, 0.127f), 0.0050f, 0.0050f);
        float temple = Capsule(p, new(0.066f, 0.003f, 0.111f), new(0.108f, 0.006f, 0.000f), 0.0052f, 0.0052f);
        return MathF.Min(MathF.Min(frame, bridge), temple);
    }
}
