/*
 * Gives the distance from a point to a beard, negative inside, by blending simple solids. The
 * point goes in twice: as q, as it was asked, for solids in the middle of the face, and as p,
 * mirrored to +x, so that one sideburn or half a moustache serves both sides.
 */
using System.Numerics;
using static Sideline.Sdf;

namespace Sideline.ContentBuilder;

/// <summary>Beards that show in the outline, in metres around the centre of an average head.</summary>
internal static class BeardSurface
{
    public static float Distance(BeardStyle style, Vector3 q)
    {
        Vector3 p = BodySurface.ToRightSide(q);
        // A style without a solid gives 1 everywhere, which is never negative, so no surface
        // arises from it.
        return style switch
        {
            BeardStyle.Full => OpenAtMouth(q, Full(q, p)),
            BeardStyle.Square => OpenAtMouth(q, Square(q, p)),
            BeardStyle.Pointed => Union(
                OpenAtMouth(q, Capsule(q, new(0, -0.104f, 0.082f), new(0, -0.196f, 0.112f), 0.032f, 0.005f)),
                Capsule(p, new(0.004f, -0.048f, 0.122f), new(0.060f, -0.050f, 0.100f), 0.010f, 0.004f),
                0.004f),
            BeardStyle.Handlebar => MathF.Min(
                Capsule(p, new(0.006f, -0.050f, 0.118f), new(0.056f, -0.064f, 0.098f), 0.019f, 0.016f),
                Capsule(p, new(0.056f, -0.064f, 0.098f), new(0.104f, -0.022f, 0.084f), 0.016f, 0.005f)),
            _ => 1,
        };
    }

    private static float Full(Vector3 q, Vector3 p)
    {
        // The first sine is odd in x, so a bump on one side is a dent on the other, 6 mm at most.
        // The bush therefore needs q; with p both sides would be alike.
        float waves = 0.006f * MathF.Sin(q.X * 90) * MathF.Sin(q.Y * 40 + MathF.Abs(q.X) * 30);
        float bush = Ellipsoid(q, new(0, -0.128f, 0.052f), new(0.096f, 0.112f, 0.076f)) + waves;
        return Union(bush, Sideburn(p), 0.02f);
    }

    private static float Square(Vector3 q, Vector3 p)
        => Union(RoundBox(q, new(0, -0.112f, 0.050f), new(0.078f, 0.066f, 0.060f), 0.016f), Sideburn(p), 0.015f);

    private static float Sideburn(Vector3 p)
        => Capsule(p, new(0.094f, 0.010f, 0.010f), new(0.074f, -0.070f, 0.036f), 0.010f, 0.024f);

    /// <summary>
    /// Cuts an ellipsoid out around the mouth, with a softened rim, after the beard is complete.
    /// </summary>
    private static float OpenAtMouth(Vector3 q, float beard)
        => Subtract(beard, Ellipsoid(q, new(0, -0.050f, 0.130f), new(0.040f, 0.034f, 0.070f)), 0.010f);
}
