using System.Numerics;
using static Sideline.Sdf;

namespace Sideline.ContentBuilder;

/// <summary>Head, hair and headband. Shapes are given in metres around the centre of an average head.</summary>
internal sealed class HeadSurface
{
    private const float CartoonSize = 1.13f;
    private const float GoldenAngle = 2.39996f;

    private readonly Body _body;

    public HeadSurface(HumanSkeleton skeleton)
    {
        _body = skeleton.Body;
        Size = skeleton.Scale * CartoonSize * _body.HeadSize;
        Centre = skeleton[Bone.Head] + new Vector3(0, 0.118f * Size, 0.012f * skeleton.Scale);
    }

    public Vector3 Centre { get; }

    /// <summary>1 for the head the shapes below are drawn on.</summary>
    public float Size { get; }

    public float Skin(Vector3 p)
    {
        Vector3 q = ToHead(p);
        Vector3 right = BodySurface.ToRightSide(q);

        float d = Ellipsoid(q, new(0, 0.038f, -0.012f), new(0.098f, 0.108f, 0.118f));
        d = Union(d, Ellipsoid(q, new(0, -0.035f, 0.030f), new(0.080f, 0.080f, 0.080f)), 0.04f);

        Vector3 jaw = new(0.060f * _body.Chin, -0.058f, 0.005f);
        Vector3 chin = new(0.018f * _body.Chin, -0.104f, 0.066f);
        d = Union(d, Capsule(right, jaw, chin, 0.026f, 0.026f), 0.045f);

        float brow = Capsule(right, new(0, 0.022f, 0.094f), new(0.052f, 0.020f, 0.076f), 0.018f, 0.014f);
        d = Union(d, brow, 0.022f);
        float eyeSocket = Ellipsoid(right, new(0.037f, -0.004f, 0.122f), new(0.026f, 0.015f, 0.020f));
        d = Subtract(d, eyeSocket, 0.014f);

        float nose = Capsule(q, new(0, 0.004f, 0.104f), new(0, -0.030f, 0.122f), 0.010f, 0.0155f);
        d = Union(d, nose, 0.012f);
        d = Union(d, Sphere(right, new(0.013f, -0.033f, 0.112f), 0.0105f), 0.008f);
        d = Union(d, Ellipsoid(q, new(0, -0.066f, 0.100f), new(0.026f, 0.012f, 0.012f)), 0.014f); // lips
        d = Union(d, Ellipsoid(right, new(0.101f, -0.006f, -0.008f), new(0.013f, 0.031f, 0.021f)), 0.008f); // ears
        return d * Size;
    }

    public float Hair(Vector3 p)
    {
        Vector3 q = ToHead(p);
        float d = _body.Hair switch
        {
            HairStyle.Afro => Afro(q),
            HairStyle.FlatTop => FlatTop(q),
            HairStyle.Spikes => Spikes(q),
            HairStyle.Locs => Locs(q),
            HairStyle.Bun => Union(Cap(q, 0.009f), Sphere(q, new(0, 0.150f, -0.075f), 0.048f), 0.012f),
            _ => Cap(q, 0.0065f),
        };
        return d * Size;
    }

    public float Headband(Vector3 p)
    {
        Vector3 q = ToHead(p);
        float overHair = _body.Hair == HairStyle.Locs ? 0.023f : 0.019f;
        float d = Ellipsoid(q, new(0, 0.036f, -0.012f), new Vector3(0.101f, 0.110f, 0.120f) + new Vector3(overHair));
        float strip = MathF.Abs(q.Y - 0.062f - q.Z * 0.08f) - 0.0175f;
        return Intersect(d, strip, 0.006f) * Size;
    }

    private Vector3 ToHead(Vector3 p) => (p - Centre) / Size;

    /// <summary>Hair that follows the skull, cut off at the hairline.</summary>
    private static float Cap(Vector3 q, float thickness)
    {
        float hairline = 0.072f + (-0.012f - 0.072f) * SmoothStep(0.060f, 0.026f, q.Z); // forehead to sideburn
        hairline += (-0.058f - hairline) * SmoothStep(-0.015f, -0.075f, q.Z); // and down to the nape
        thickness *= SmoothStep(-0.05f, 0.07f, q.Y) * 0.9f + 0.1f;
        Vector3 size = new Vector3(0.100f, 0.109f, 0.119f) + new Vector3(thickness);
        return Intersect(Ellipsoid(q, new(0, 0.040f, -0.014f), size), hairline - q.Y, 0.005f);
    }

    private static float Afro(Vector3 q)
    {
        float curls = 0.0045f * MathF.Sin(q.X * 95) * MathF.Sin(q.Y * 95 + 1) * MathF.Sin(q.Z * 95);
        float d = Ellipsoid(q, new(0, 0.082f, -0.030f), new(0.158f, 0.142f, 0.148f)) + curls;
        float face = Ellipsoid(q, new(0, -0.040f, 0.125f), new(0.098f, 0.105f, 0.125f));
        return Subtract(d, face, 0.012f);
    }

    private static float FlatTop(Vector3 q)
    {
        Vector3 halfSize = new(0.090f + q.Y * 0.12f, 0.062f, 0.098f); // wider toward the top
        float block = RoundBox(q, new(0, 0.135f, -0.012f), halfSize, 0.022f);
        float top = q.Y - 0.192f + q.Z * 0.10f;
        return Union(Cap(q, 0.009f), Intersect(block, top, 0.01f), 0.015f);
    }

    /// <summary>Spikes in sunflower order, which spaces them evenly, all swept the same way.</summary>
    private static float Spikes(Vector3 q)
    {
        float d = Cap(q, 0.014f);
        for (int i = 0; i < 17; i++)
        {
            float around = i * GoldenAngle;
            float down = 0.30f * MathF.Sqrt(i + 0.3f);
            Vector3 outward = Vector3.Normalize(new Vector3(
                MathF.Sin(down) * MathF.Cos(around),
                MathF.Cos(down),
                MathF.Sin(down) * MathF.Sin(around) - 0.05f));
            bool onForehead = outward.Z > 0.8f && outward.Y < 0.45f;
            if (outward.Y < 0.12f || onForehead)
            {
                continue;
            }

            Vector3 root = new Vector3(0, 0.045f, -0.014f) + outward * new Vector3(0.088f, 0.097f, 0.106f);
            float length = 0.050f + 0.022f * MathF.Sin(i * 2.7f);
            Vector3 tip = root + Vector3.Normalize(outward * 0.75f + new Vector3(0.22f, 0.45f, 0.42f)) * length;
            d = Union(d, Capsule(q, root, tip, 0.034f, 0.005f), 0.016f);
        }

        return d;
    }

    /// <summary>Strands from the parting over the skull and down to the shoulders, with the face right open.</summary>
    private static float Locs(Vector3 q)
    {
        float d = Cap(q, 0.010f);
        for (int i = 0; i < 15; i++)
        {
            float around = -0.35f + i * (MathF.PI + 0.7f) / 14;
            float cosine = MathF.Cos(around);
            float sine = MathF.Sin(around);
            Vector3 temple = new(cosine * 0.104f, 0.040f + 0.012f * (i % 2), -sine * 0.118f - 0.008f);
            Vector3 parting = new(temple.X * 0.35f, 0.146f, temple.Z * 0.35f);
            Vector3 tip = new(
                cosine * (0.124f + 0.008f * (i % 3)),
                -0.085f - 0.016f * (i * 7 % 3),
                -sine * 0.135f - 0.012f);
            float strand = MathF.Min(
                Capsule(q, parting, temple, 0.017f, 0.0165f),
                Capsule(q, temple, tip, 0.0165f, 0.0135f));
            d = Union(d, strand, 0.005f);
        }

        return d;
    }
}
