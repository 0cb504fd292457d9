using System.Numerics;
using static Sideline.Sdf;

namespace Sideline.ContentBuilder;

/// <summary>
/// What lies over jersey and shorts and moves with the trunk: aprons, capes, straps, and hair down to the hips.
/// Shapes follow the distance from the jersey, so they fit every body.
/// </summary>
internal sealed class DrapedSurface(HumanSkeleton skeleton, BodySurface body, ClothSurface cloth)
{
    private readonly float _scale = skeleton.Scale;
    private readonly float _girth = skeleton.Body.Bulk * skeleton.Scale;
    private readonly Vector3 _hips = skeleton[Bone.Hips];
    private readonly Vector3 _spine = skeleton[Bone.Spine];
    private readonly Vector3 _neck = skeleton[Bone.Neck];

    public float Distance(Gear gear, Vector3 p) => gear switch
    {
        Gear.Apron => Apron(p),
        Gear.Skirt => Skirt(p),
        Gear.Belt => Intersect(cloth.Jersey(p) - 0.017f, MathF.Abs(p.Y - _spine.Y) - (0.050f * _scale), 0.010f),
        Gear.Hood => Hood(p),
        Gear.Scarf => Scarf(p),
        Gear.Cape => Cape(p),
        Gear.BowTie => BowTie(p),
        _ => Quiver(p),
    };

    /// <summary>How far inside a part in the second colour a point lies.</summary>
    public float Accent(Gear gear, Vector3 p) => gear switch
    {
        Gear.Apron => (0.05f * _scale) - MathF.Abs(p.Y - _spine.Y + (0.03f * _scale)),
        Gear.Belt => p.Z < 0 ? 0 : (0.06f * _scale) - MathF.Abs(p.X),
        Gear.Scarf => 0.05f * MathF.Sin((p.Y - _hips.Y) * 60 / _scale),
        Gear.Quiver => p.Y - _neck.Y - (0.10f * _scale),
        _ => 0,
    };

    /// <summary>The part of the hair that lies on the back.</summary>
    public float Hair(HairStyle style, Vector3 p)
    {
        float off = MathF.Min(cloth.Jersey(p), body.Neck(p));
        float d;
        if (style == HairStyle.Veil)
        {
            float down = (_neck.Y - p.Y) / (_neck.Y - _hips.Y);
            float strands = 0.004f * MathF.Sin(p.X * 120);
            d = Intersect(off - 0.036f + strands, MathF.Abs(p.X) - (float.Lerp(0.112f, 0.086f, down) * _scale), 0.03f);
            d = Intersect(d, p.Y - _neck.Y - (0.04f * _scale), 0.02f);
        }
        else
        {
            float knots = MathF.Abs(MathF.Cos(p.Y * 38 / _scale));
            d = new Vector2(p.X, off - 0.018f).Length() - ((0.027f + (0.011f * knots)) * _scale);
            d = Intersect(d, p.Y - _neck.Y - (0.06f * _scale), 0.01f);
        }

        return Intersect(Intersect(d, _hips.Y - (0.06f * _scale) - p.Y, 0.03f), p.Z + 0.02f, 0.01f);
    }

    /// <summary>From the waist to the middle of the thighs, before the legs only.</summary>
    private float Apron(Vector3 p)
    {
        float lap = cloth.RoundLegs(p) - 0.020f;
        lap = Intersect(lap, -0.016f - lap, 0.006f);
        float waist = cloth.Jersey(p) - 0.017f;
        float d = Union(Intersect(lap, p.Y - _hips.Y, 0.01f), Intersect(waist, _hips.Y - (0.10f * _scale) - p.Y, 0.01f), 0.02f);
        d = Intersect(d, (0.035f * _girth) - p.Z, 0.01f);
        d = Intersect(d, MathF.Max(_hips.Y - (0.33f * _scale) - p.Y, p.Y - _spine.Y), 0.01f);
        float band = Intersect(waist, MathF.Abs(p.Y - _spine.Y + (0.02f * _scale)) - (0.022f * _scale), 0.006f);
        return Union(d, band, 0.004f);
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

    /// <summary>Wound round the neck, with one end down the front beside the number.</summary>
    private float Scarf(Vector3 p)
    {
        Vector3 q = p - _neck;
        float around = new Vector2(q.X, q.Z - (0.006f * _scale)).Length() - (0.088f * _girth);
        float folds = 0.005f * MathF.Sin((MathF.Atan2(q.Z, q.X) * 5) + (q.Y * 60));
        float ring = new Vector2(around, (q.Y - (0.010f * _scale)) * 0.85f).Length() - (0.040f * _scale) + folds;
        float end = Intersect(cloth.Jersey(p) - 0.026f, MathF.Abs(p.X - (0.112f * _girth)) - (0.040f * _scale), 0.01f);
        end = Intersect(end, MathF.Max(_hips.Y - (0.10f * _scale) - p.Y, q.Y), 0.01f);
        return Union(ring, Intersect(end, -p.Z, 0.01f), 0.015f);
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
        d = Intersect(d, MathF.Max(_hips.Y + (0.03f * _scale) - p.Y, p.Y - _neck.Y - (0.02f * _scale)), 0.01f);
        Vector3 q = p - _neck;
        float collar = MathF.Abs(new Vector2(q.X, q.Z).Length() - ((0.094f * _girth) + (0.30f * q.Y))) - 0.010f;
        collar = Intersect(collar, MathF.Abs(q.Y - (0.034f * _scale)) - (0.044f * _scale), 0.008f);
        return Union(d, Intersect(collar, q.Z - 0.01f, 0.01f), 0.01f);
    }

    private float BowTie(Vector3 p)
    {
        Vector3 q = (BodySurface.ToRightSide(p) - _neck - new Vector3(0, -0.016f * _scale, 0.088f * _girth)) / _scale;
        float wing = Capsule(q, new(0.012f, 0, 0), new(0.062f, 0, -0.008f), 0.012f, 0.030f);
        return Union(wing, Sphere(q, Vector3.Zero, 0.018f), 0.006f) * _scale;
    }

    private float Quiver(Vector3 p)
    {
        float back = -0.185f * _girth;
        Vector3 mouth = new(0.120f * _girth, _neck.Y + (0.07f * _scale), back);
        Vector3 foot = new(-0.100f * _girth, _hips.Y + (0.12f * _scale), back - 0.01f);
        float tube = Capsule(p, mouth, foot, 0.054f * _scale, 0.040f * _scale);
        Vector3 up = Vector3.Normalize(mouth - foot);
        for (int i = -1; i < 2; i++)
        {
            Vector3 from = mouth + (new Vector3(0.026f * i, -0.010f * i, 0.012f * i * i) * _scale);
            Vector3 tip = from + (up * (0.150f + (0.016f * i)) * _scale);
            tube = MathF.Min(tube, Capsule(p, from, tip, 0.008f, 0.019f * _scale));
        }

        float aslant = ((p.X * 0.80f) - ((p.Y - _spine.Y - (0.12f * _scale)) * 0.60f)) * -1;
        float strap = Intersect(cloth.Jersey(p) - 0.015f, MathF.Abs(aslant) - (0.021f * _scale), 0.006f);
        return Union(tube, strap, 0.006f);
    }
}
