using System.Numerics;
using static Sideline.Sdf;

namespace Sideline.ContentBuilder;

/// <summary>
/// The head with what grows and sits on it. Shapes are given in metres around the centre of an average head.
/// </summary>
internal sealed class HeadSurface
{
    private const float CartoonSize = 1.13f;

    // Cloth lies over hair that is no thicker; a bun or a tail sticks out of it.
    private const float FlatHair = 0.018f;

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

    public float Hair(Vector3 p) => HairSurface.Distance(_body.Hair, ToHead(p)) * Size;

    public float Gear(Gear gear, Vector3 p)
    {
        Vector3 q = ToHead(p);
        float scalp = Skin(p) / Size;
        if (!GearSurface.Tucks(gear) && _body.Hair is not (HairStyle.Bald or HairStyle.Afro))
        {
            scalp = MathF.Min(scalp, MathF.Max(HairSurface.Distance(_body.Hair, q), GearSurface.Shell(q, FlatHair)));
        }

        return GearSurface.Distance(gear, q, scalp) * Size;
    }

    public float Beard(Vector3 p) => BeardSurface.Distance(_body.Beard, ToHead(p)) * Size;

    /// <summary>See <see cref="GearSurface.Accent"/>.</summary>
    public float Accent(Gear gear, Vector3 p) => GearSurface.Accent(gear, ToHead(p));

    /// <summary>Whether hair at this point lies under something that is worn.</summary>
    public bool IsCovered(Vector3 p)
    {
        Vector3 q = ToHead(p);
        foreach (Gear gear in _body.Wears)
        {
            if (GearSurface.Covers(gear, q))
            {
                return true;
            }
        }

        return false;
    }

    private Vector3 ToHead(Vector3 p) => (p - Centre) / Size;
}
