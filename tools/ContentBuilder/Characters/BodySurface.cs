/*
 * Describes the bare body as distances, negative inside, that are asked point by point around the
 * joints of the skeleton. Each method lays ellipsoids, capsules and spheres along those joints and
 * blends them one after another, the last argument of Union being how softly they join. Lengths
 * along the body mostly follow _scale, and thicknesses _girth. Torso and Neck mirror the point
 * themselves where they need to, whereas RightArm and RightLeg take it as it is and expect their
 * caller to have used ToRightSide.
 */
using System.Numerics;
using static Sideline.Sdf;

namespace Sideline.ContentBuilder;

/// <summary>
/// The skin of trunk, arms, hands and legs as distance functions. Right and right are equal, so limbs are
/// modelled once, on the right (+x), and asked with the mirrored point.
/// </summary>
internal sealed class BodySurface(HumanSkeleton skeleton)
{
    private readonly float _scale = skeleton.Scale;
    /// <summary>
    /// Thickness grows with height and bulk together: a scale of 1.1 and a bulk of 1.2 give 1.32.
    /// </summary>
    private readonly float _girth = skeleton.Body.Bulk * skeleton.Scale;
    private readonly Body _body = skeleton.Body;

    /// <summary>
    /// Points at x and -x get the same answer afterwards, so whatever is modelled at +x shows on
    /// both sides.
    /// </summary>
    public static Vector3 ToRightSide(Vector3 p) => p with { X = MathF.Abs(p.X) };

    /// <summary>The trunk, grown by some metres for cloth that lies over it.</summary>
    public float Torso(Vector3 p, float inflate)
    {
        // Added to the radii of the ellipsoids and not to the finished distance. The belly takes
        // it only in width and depth.
        Vector3 grow = new(inflate);
        Vector3 chest = skeleton[Bone.Chest];
        Vector3 waist = skeleton[Bone.Spine] + new Vector3(0, 0.03f * _scale, 0.04f * _body.Belly);
        Vector3 hips = skeleton[Bone.Hips] - new Vector3(0, 0.01f * _scale, 0);
        float wide = _girth * _body.Shoulders;

        Vector3 ribs = new(0.168f * wide, 0.185f * _scale, 0.112f * _girth);
        float d = Ellipsoid(p, chest + new Vector3(0, 0.075f * _scale, 0.002f), ribs + grow);

        // A full belly bulges forward. At Belly 1 the centre lies 4 cm further to +z and the depth
        // grows by 5 cm, so the front moves out by 9 cm and the back by only 1 cm.
        Vector3 belly = new(
            0.128f * _girth * _body.Waist + inflate, 0.17f * _scale, 0.094f * _girth + inflate + 0.05f * _body.Belly);
        d = Union(d, Ellipsoid(p, waist, belly), 0.09f);

        Vector3 pelvis = new(0.148f * _girth * _body.Hips, 0.125f * _scale, 0.108f * _girth);
        d = Union(d, Ellipsoid(p, hips, pelvis + grow), 0.07f);

        // From Chest 0 to 1, on an average body, the breast sinks by 2.3 cm, comes forward by 1.2
        // cm and grows 1.2 cm deeper. Its place to the side follows the shoulders, its own width
        // does not.
        Vector3 breast = chest + new Vector3(
            0.068f * wide, float.Lerp(0.115f, 0.092f, _body.Chest) * _scale,
            float.Lerp(0.064f, 0.076f, _body.Chest) * _girth);
        Vector3 breastSize = new(0.078f * _girth, 0.062f * _scale, float.Lerp(0.052f, 0.064f, _body.Chest) * _girth);
        return Union(d, Ellipsoid(ToRightSide(p), breast, breastSize + grow), 0.035f);
    }

    /// <summary>The neck and the muscles that slope from it to the shoulders.</summary>
    public float Neck(Vector3 p)
    {
        Vector3 neck = skeleton[Bone.Neck];
        float column = Capsule(
            p,
            neck - new Vector3(0, 0.05f * _scale, 0),
            skeleton[Bone.Head] + new Vector3(0, 0.05f * _scale, 0.004f),
            0.064f * _girth,
            0.058f * _girth);
        // Ends 2 cm inward of the shoulder joint and a little above it, where the wide blend lets
        // it run out into the arm.
        float slope = Capsule(
            ToRightSide(p),
            neck + new Vector3(0.02f * _scale, 0.02f * _scale, -0.012f),
            skeleton[Bone.RightUpperArm] + new Vector3(-0.02f * _scale, 0.022f * _scale, -0.005f),
            0.042f * _girth,
            0.040f * _girth);
        return Union(column, slope, 0.05f);
    }

    /// <summary>
    /// Works from the shoulder down to the hand. Each solid overlaps what is there already, so the
    /// blends leave no gap at the joints. The point must be on the right side, since nothing here
    /// mirrors it.
    /// </summary>
    public float RightArm(Vector3 p)
    {
        Vector3 shoulder = skeleton[Bone.RightUpperArm];
        Vector3 elbow = skeleton[Bone.RightForearm];
        Vector3 wrist = skeleton[Bone.RightHand];

        Vector3 deltoid = shoulder + new Vector3(0.004f, -0.006f, 0) * _scale;
        float d = Ellipsoid(p, deltoid, new Vector3(0.078f, 0.080f, 0.073f) * _girth);
        d = Union(d, Capsule(p, shoulder, elbow, 0.057f * _girth, 0.043f * _girth), 0.03f);

        Vector3 biceps = Vector3.Lerp(shoulder, elbow, 0.52f) + new Vector3(0, 0, 0.012f) * _scale;
        d = Union(d, Sphere(p, biceps, 0.056f * _girth), 0.035f);
        d = Union(d, Capsule(p, elbow, wrist, 0.046f * _girth, 0.035f * _girth), 0.02f);

        Vector3 forearm = Vector3.Lerp(elbow, wrist, 0.25f) + new Vector3(0, 0.006f, 0.002f) * _scale;
        d = Union(d, Sphere(p, forearm, 0.053f * _girth), 0.04f);
        return Union(d, RightHand(p), 0.018f);
    }

    public float RightLeg(Vector3 p)
    {
        Vector3 hip = skeleton[Bone.RightThigh];
        Vector3 knee = skeleton[Bone.RightShin];
        Vector3 ankle = skeleton[Bone.RightFoot];

        float d = Capsule(p, hip, knee, 0.092f * _girth, 0.062f * _girth);
        d = Union(d, Sphere(p, knee + new Vector3(0, 0, 0.010f) * _scale, 0.060f * _girth), 0.02f);
        d = Union(d, Capsule(p, knee, ankle, 0.056f * _girth, 0.044f * _girth), 0.03f);

        // The calf is fullest at 30 percent of the way from knee to ankle and 2 cm to the back,
        // which keeps the shin in front straight.
        Vector3 calf = Vector3.Lerp(knee, ankle, 0.30f) + new Vector3(0.004f, 0, -0.020f) * _scale;
        return Union(d, Ellipsoid(p, calf, new Vector3(0.063f * _girth, 0.11f * _scale, 0.062f * _girth)), 0.04f);
    }

    /// <summary>
    /// A cartoon hand, a fifth larger than life so that it reads from the game camera. Its own axes: x along
    /// the fingers, y out of the palm, z toward the thumb.
    /// </summary>
    private float RightHand(Vector3 p)
    {
        float handScale = _scale * 1.20f;
        Vector3 fromWrist = p - skeleton[Bone.RightHand];
        // Brings the point into the axes and units of the hand. Taking z over as it is works only
        // while the directions of arm and palm are unit vectors at right angles that have no z of
        // their own.
        Vector3 q = new Vector3(
            Vector3.Dot(fromWrist, HumanSkeleton.ArmDirection),
            Vector3.Dot(fromWrist, HumanSkeleton.PalmDirection),
            fromWrist.Z) / handScale;
        // 8 cm in units of the hand are 9.6 cm on an average body. The 1 returned there lies far
        // beyond the blend in RightArm, so the distance of the arm stands alone.
        if (q.X < -0.08f)
        {
            return 1; // far up the arm: skip the fingers
        }

        float d = RoundBox(q, new(0.046f, 0, 0.002f), new(0.046f, 0.0165f, 0.043f), 0.016f);
        ReadOnlySpan<float> fingerLengths = [0.050f, 0.062f, 0.064f, 0.056f];
        for (int i = 0; i < fingerLengths.Length; i++)
        {
            // The four fingers lie at -1.5, -0.5, 0.5 and 1.5 around the middle. As z points to
            // the thumb, the first and shortest length is that of the little finger.
            d = Union(d, Finger(q, i - 1.5f, fingerLengths[i]), 0.006f);
        }

        Vector3 thumbRoot = new(0.018f, 0.006f, 0.030f);
        Vector3 thumbJoint = new(0.052f, 0.018f, 0.062f);
        Vector3 thumbTip = new(0.080f, 0.028f, 0.073f);
        float thumb = MathF.Min(
            Capsule(q, thumbRoot, thumbJoint, 0.0165f, 0.0140f),
            Capsule(q, thumbJoint, thumbTip, 0.0155f, 0.0130f));
        // Multiplying by handScale undoes the division of the point above, so the result is in
        // metres again and blends properly with the arm.
        return Union(d, thumb, 0.014f) * handScale;
    }

    /// <summary>
    /// Fingers fan out and curl toward the palm. At place 1.5 the knuckle has z 0.034, the joint
    /// 0.048 and the tip 0.058, while y rises from 0 over 0.008 to 0.024.
    /// </summary>
    private static float Finger(Vector3 q, float place, float length)
    {
        float across = place * 0.0225f;
        float spread = place * 0.0095f;
        Vector3 knuckle = new(0.082f, 0, across);
        Vector3 joint = new(0.082f + length * 0.55f, 0.008f, across + spread);
        Vector3 tip = new(0.082f + length, 0.024f, across + spread * 1.7f);
        return MathF.Min(
            Capsule(q, knuckle, joint, 0.0142f, 0.0134f),
            Capsule(q, joint, tip, 0.0134f, 0.0122f));
    }
}
