using System.Numerics;
using static Sideline.Sdf;

namespace Sideline.ContentBuilder;

/// <summary>
/// What lies over jersey and shorts and moves with the trunk: aprons, capes, straps, and hair down to the hips.
/// Shapes follow the distance from the jersey, so they fit every body.
/// </summary>
internal sealed class DrapedSurface(HumanSkeleton skeleton, BodySurface body, ClothSurface cloth)
{
    private const float Thickness = 0.018f;

    private readonly float _scale = skeleton.Scale;
    private readonly float _girth = skeleton.Body.Bulk * skeleton.Scale;
    private readonly Vector3 _hips = skeleton[Bone.Hips];
    private readonly Vector3 _neck = skeleton[Bone.Neck];

    public float CapeHem { get; } = skeleton[Bone.Hips].Y + (0.03f * skeleton.Scale);

    public float Distance(Gear gear, Vector3 p) => gear switch
    {
        Gear.Apron => Apron(p),
        Gear.Skirt => Skirt(p),
        Gear.Belt => Intersect(Band(p, 0.024f), MathF.Abs(p.Y - _hips.Y - (0.020f * _scale)) - (0.042f * _scale), 0.010f),
        Gear.Hood => Hood(p),
        Gear.Scarf => Scarf(p),
        Gear.Cape => Cape(p),
        Gear.BowTie => BowTie(p),
        Gear.Satchel => Union(Strap(p), Bag(p), 0.006f),
        _ => Union(Strap(p), Arrows(p), 0.006f),
    };

    /// <summary>How far inside a part in the second colour a point lies.</summary>
    public float Accent(Gear gear, Vector3 p) => gear switch
    {
        Gear.Apron => (0.032f * _scale) - MathF.Abs(p.Y - _hips.Y - (0.06f * _scale)),
        Gear.Belt => p.Z < 0 ? 0 : (0.06f * _scale) - MathF.Abs(p.X),
        Gear.Scarf => _neck.Y - (0.30f * _scale) - p.Y,
        Gear.Quiver => p.Y - _neck.Y - (0.10f * _scale),
        Gear.Satchel => (p.Y - _hips.Y - (0.030f * _scale)) * (p.X < -0.17f * _girth ? 1 : 0),
        _ => 0,
    };

    /// <summary>Whether nobody sees a point of a surface, because it lies in the body or is the cloth's other side.</summary>
    public bool IsHidden(Gear gear, Vector3 p) => gear switch
    {
        Gear.Apron or Gear.Belt => false,
        Gear.Skirt => MathF.Min(cloth.Jersey(p), cloth.Shorts(p)) < -0.008f,
        _ => cloth.Jersey(p) < -0.008f,
    };

    /// <summary>The part of the hair that lies on the back.</summary>
    public float Hair(HairStyle style, Vector3 p) => style == HairStyle.Plait ? Plait(p) : Veil(p);

    private float Veil(Vector3 p)
    {
        float down = (_neck.Y - p.Y) / (_neck.Y - _hips.Y);
        float strands = 0.004f * MathF.Sin(p.X * 120);
        float d = MathF.Min(cloth.Jersey(p), body.Neck(p)) - 0.036f + strands;
        d = Intersect(d, MathF.Abs(p.X) - (float.Lerp(0.112f, 0.086f, down) * _scale), 0.03f);
        d = Intersect(d, MathF.Max(p.Y - _neck.Y - (0.04f * _scale), _hips.Y - (0.06f * _scale) - p.Y), 0.02f);
        return Intersect(d, p.Z + 0.02f, 0.01f);
    }

    /// <summary>Swings out to one side, or nobody would see it from the front.</summary>
    private float Plait(Vector3 p)
    {
        const int Knots = 12;
        float d = 1;
        for (int i = 0; i < Knots; i++)
        {
            float down = i / (Knots - 1f);
            Vector3 knot = new(
                -0.25f * down * down * _scale,
                float.Lerp(_neck.Y + (0.05f * _scale), _hips.Y - (0.04f * _scale), down),
                -(0.150f + (0.110f * down * (1.4f - down))) * _girth);
            d = Union(d, Sphere(p, knot, (i == Knots - 1 ? 0.026f : 0.040f) * _scale), 0.006f);
        }

        return d;
    }

    /// <summary>From the waist to the middle of the thighs, before the legs only.</summary>
    private float Apron(Vector3 p)
    {
        float d = Intersect(MathF.Max(UnderApron(p), -UnderApron(p) - Thickness), (0.035f * _girth) - p.Z, 0.01f);
        d = Intersect(d, MathF.Abs(p.X) - (0.165f * _girth), 0.03f);
        d = Intersect(d, MathF.Max(_hips.Y - (0.37f * _scale) - p.Y, p.Y - _hips.Y - (0.07f * _scale)), 0.01f);
        float band = MathF.Abs(p.Y - _hips.Y - (0.06f * _scale)) - (0.022f * _scale);
        return Union(d, Intersect(MathF.Max(UnderApron(p) - 0.003f, -UnderApron(p) - Thickness), band, 0.006f), 0.004f);
    }

    /// <summary>All that an apron hangs before: from the hem of the jersey it falls straight down.</summary>
    private float UnderApron(Vector3 p)
    {
        Vector3 aboveHem = p with { Y = MathF.Max(p.Y, cloth.JerseyHem + (0.03f * _scale)) };
        float flare = 0.07f * MathF.Max(0, _hips.Y - p.Y);

        // A belly bends its shirt through the band.
        float room = 0.026f + (0.03f * MathF.Max(0, skeleton.Body.Bulk - 1.1f));
        return Union(cloth.Jersey(aboveHem), cloth.RoundLegs(p) - flare, 0.02f) - room;
    }

    private float Skirt(Vector3 p)
    {
        float down = (_hips.Y - p.Y) / _scale;
        float pleats = 0.010f * MathF.Sin(MathF.Atan2(p.Z, p.X) * 18) * Math.Clamp(down * 6, 0, 1);
        float d = cloth.RoundLegs(p) - 0.016f - (0.10f * MathF.Max(0, down)) + pleats;
        return Intersect(d, MathF.Max(_hips.Y - (0.27f * _scale) - p.Y, p.Y - _hips.Y + (0.04f * _scale)), 0.008f);
    }

    private float Hood(Vector3 p)
    {
        Vector3 q = (p - _neck) / _scale;
        float roll = Ellipsoid(q, new(0, 0.020f, -0.088f), new(0.150f, 0.066f, 0.086f));
        float ring = new Vector2(new Vector2(q.X, q.Z + 0.010f).Length() - 0.104f, q.Y - 0.004f).Length() - 0.034f;
        float d = Union(roll, ring, 0.03f);
        return Subtract(d, Ellipsoid(q, new(0, 0.066f, -0.060f), new(0.098f, 0.058f, 0.070f)), 0.012f) * _scale;
    }

    /// <summary>Wound round the neck, with one long end that flies behind the arm.</summary>
    private float Scarf(Vector3 p)
    {
        Vector3 q = p - _neck;
        float around = new Vector2(q.X, q.Z - (0.006f * _scale)).Length() - (0.088f * _girth);
        float folds = 0.005f * MathF.Sin((MathF.Atan2(q.Z, q.X) * 5) + (q.Y * 60));
        float ring = new Vector2(around, (q.Y - (0.010f * _scale)) * 0.85f).Length() - (0.040f * _scale) + folds;
        Vector3 from = new(-0.040f * _scale, 0, -0.090f * _girth);
        Vector3 tip = new(-0.190f * _scale, -0.330f * _scale, -0.380f * _scale);
        float along = SegmentFraction(q, from, tip);
        Vector3 off = q - Vector3.Lerp(from, tip, along);
        float wave = 0.022f * MathF.Sin(along * 9) * _scale;
        float width = float.Lerp(0.030f, 0.056f, along) * _scale;
        float end = RoundBox(off, new(0, wave, wave), new Vector3(width, width, 0.014f * _scale), 0.010f);
        return Union(ring, end, 0.015f);
    }

    /// <summary>Over the shoulders and down to the waist, wider than the back below.</summary>
    private float Cape(Vector3 p)
    {
        float down = Math.Clamp((_neck.Y - p.Y) / (_neck.Y - _hips.Y), 0, 1);
        float folds = 0.008f * down * MathF.Sin(p.X * 50 / _scale);
        float back = body.Torso(p, 0.030f + (0.075f * down)) + folds;
        float shoulders = MathF.Min(cloth.Jersey(p), body.Neck(p)) - 0.022f;
        float d = Union(back, shoulders, 0.03f);
        d = Intersect(d, p.Z + (float.Lerp(0.0f, 0.055f, down) * _girth), 0.012f);
        d = Intersect(d, MathF.Max(CapeHem - p.Y, p.Y - _neck.Y - (0.02f * _scale)), 0.01f);
        Vector3 q = p - _neck;
        float collar = MathF.Abs(new Vector2(q.X, q.Z).Length() - ((0.094f * _girth) + (0.30f * q.Y))) - 0.010f;
        collar = Intersect(collar, MathF.Abs(q.Y - (0.034f * _scale)) - (0.044f * _scale), 0.008f);
        return Union(d, Intersect(collar, q.Z - 0.01f, 0.01f), 0.01f);
    }

    private float BowTie(Vector3 p)
    {
        Vector3 q = (BodySurface.ToRightSide(p) - _neck - new Vector3(0, -0.016f * _scale, 0.088f * _girth)) / _scale;
        float wing = Capsule(q, new(0.012f, 0, 0), new(0.072f, 0, -0.010f), 0.012f, 0.038f);
        return Union(wing, Sphere(q, Vector3.Zero, 0.018f), 0.006f) * _scale;
    }

    /// <summary>
    /// A shell that stands off the jersey. Of something solid that is cut away inside, the cut would take all triangles.
    /// </summary>
    private float Band(Vector3 p, float height) => MathF.Max(cloth.Jersey(p) - height, -0.004f - cloth.Jersey(p));

    /// <summary>
    /// From the left hip and back over the right shoulder, midway between the jersey's holes for neck and arm.
    /// </summary>
    private float Strap(Vector3 p)
    {
        Vector2 hip = new(-0.170f * _girth, _hips.Y - (0.020f * _scale));
        Vector2 shoulder = new(0.62f * skeleton[Bone.RightUpperArm].X, _neck.Y);
        Vector2 up = Vector2.Normalize(shoulder - hip);
        float aside = (up.X * (p.Y - hip.Y)) - (up.Y * (p.X - hip.X));
        return Intersect(Band(p, 0.020f), MathF.Abs(aside) - (0.021f * _scale), 0.006f);
    }

    private float Bag(Vector3 p)
    {
        Vector3 middle = new(-0.205f * _girth, _hips.Y + (0.020f * _scale), -0.080f * _girth);
        return RoundBox(p, middle, new Vector3(0.050f, 0.090f, 0.115f) * _scale, 0.022f);
    }

    private float Arrows(Vector3 p)
    {
        float back = -0.185f * _girth;
        Vector3 mouth = new(0.120f * _girth, _neck.Y + (0.07f * _scale), back);
        Vector3 foot = new(-0.100f * _girth, _hips.Y + (0.12f * _scale), back - 0.01f);
        float d = Capsule(p, mouth, foot, 0.054f * _scale, 0.040f * _scale);
        Vector3 up = Vector3.Normalize(mouth - foot);
        for (int i = -1; i < 2; i++)
        {
            Vector3 from = mouth + (new Vector3(0.026f * i, -0.010f * i, 0.012f * i * i) * _scale);
            Vector3 tip = from + (up * (0.150f + (0.016f * i)) * _scale);
            d = MathF.Min(d, Capsule(p, from, tip, 0.008f, 0.019f * _scale));
        }

        return d;
    }
}
