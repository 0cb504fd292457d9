/*
 * Describes clothes as signed distances in metres, negative inside the cloth, worked out anew for
 * each point. Jersey joins trunk, shoulder straps, loose cloth and sleeves, then cuts hem, arm
 * holes and neck out of the sum. Shorts blends the trunk with a leg tube from LegOfShorts, which
 * RoundLegs shares. Shapes found on both sides fold the point onto the right side first, while
 * RightShoe and RightKneePad take it as it is. The fields are set at construction and never
 * change, so the methods can be called in any order.
 */
using System.Numerics;
using static Sideline.Sdf;

namespace Sideline.ContentBuilder;

/// <summary>Jersey, shorts and shoes: inflated body shapes plus loose tubes with folds.</summary>
internal sealed class ClothSurface(HumanSkeleton skeleton, BodySurface bodySurface)
{
    private const float CartoonShoe = 1.16f;

    /// <summary>From the middle to either leg of the shorts: finer, and the mesh would close it.</summary>
    private const float HalfGap = 0.014f;

    private readonly float _scale = skeleton.Scale;
    /// <summary>
    /// Widths grow with bulk as well, lengths with scale alone: Bulk 1.2 and Scale 1.1 give a girth
    /// of 1.32.
    /// </summary>
    private readonly float _girth = skeleton.Body.Bulk * skeleton.Scale;
    private readonly Body _figure = skeleton.Body;
    private readonly float _belly = skeleton.Body.Belly;

    private float SleeveLength => (_figure.Cut == JerseyCut.Winged ? 0.30f : 0.24f) * _scale;

    public bool HasSleeves => _figure.Cut is JerseyCut.Rolled or JerseyCut.Winged;

    /// <summary>
    /// Shorts starts 0.05 above the hips, so at scale 1 the jersey overlaps it by 0.135.
    /// </summary>
    public float JerseyHem { get; } = skeleton[Bone.Hips].Y - 0.085f * skeleton.Scale;

    public float ShortsHem { get; } = skeleton[Bone.RightShin].Y + 0.035f * skeleton.Scale;

    /// <summary>Shoe shapes are drawn in this size; masks use it as well.</summary>
    public float ShoeScale { get; } = skeleton.Scale * CartoonShoe;

    public float Jersey(Vector3 p)
    {
        float shoulderStrap = Capsule(
            BodySurface.ToRightSide(p),
            skeleton[Bone.Neck] + new Vector3(0.02f * _scale, 0.012f * _scale, -0.012f),
            skeleton[Bone.RightUpperArm] + new Vector3(-0.02f * _scale, 0.02f * _scale, -0.005f),
            0.048f * _girth,
            0.047f * _girth);

        // A broad chest bends its shirt more, and would come through.
        float room = 0.016f + (0.04f * MathF.Max(0, _figure.Bulk - 1.1f));
        float d = Union(bodySurface.Torso(p, room), shoulderStrap, 0.05f);
        d = Union(d, LooseCloth(p), 0.05f);
        if (HasSleeves)
        {
            d = Union(d, Sleeve(p), 0.04f);
        }
        else if (_figure.Cut == JerseyCut.Padded)
        {
            // Taking from the distance pushes the cloth outward, here by 0.022 to 0.033. The
            // absolute sine repeats every half turn, so at scale 1 a ridge comes every pi / 34,
            // about 0.092 m of height.
            d -= 0.022f + (0.011f * MathF.Abs(MathF.Sin(p.Y * 34 / _scale)));
        }

        // The cuts come after all the unions, since a shape joined later would fill the openings
        // again.
        d = Intersect(d, JerseyHem - p.Y, 0.008f);
        d = Subtract(d, ArmHole(p), 0.012f);
        return Subtract(d, NeckHole(p), 0.012f);
    }

    public float Shorts(Vector3 p)
    {
        Vector3 right = BodySurface.ToRightSide(p);
        Vector3 hip = skeleton[Bone.RightThigh];
        (Vector3 centre, float radius, float down) = LegOfShorts(p.Y);
        float x = right.X - centre.X;
        float z = right.Z - centre.Z;
        // The angle jumps by a full turn behind the leg, so its factor must be a whole number or
        // the folds would break there. They start flat at the hip, where down is 0.
        float folds = down * 0.0065f * MathF.Sin(MathF.Atan2(z, x) * 6 + p.Y * 9 + 0.8f);
        float leg = new Vector2(x * 1.04f, z * 0.96f).Length() - radius + folds;
        // Keeps the leg beyond HalfGap from the middle, which leaves 0.028 between the two legs.
        // The trunk is joined afterwards and closes the gap higher up.
        leg = Intersect(leg, HalfGap - right.X, 0.012f);
        leg = Intersect(leg, p.Y - hip.Y, 0.05f);

        float d = Union(leg, bodySurface.Torso(p, 0.004f), 0.05f);
        d = Intersect(d, p.Y - skeleton[Bone.Hips].Y - 0.05f * _scale, 0.01f);
        return Intersect(d, ShortsHem - p.Y, 0.010f);
    }

    /// <summary>Cloth around both legs of the shorts and what lies between.</summary>
    public float RoundLegs(Vector3 p)
    {
        (Vector3 centre, float radius, _) = LegOfShorts(p.Y);
        // Between the two leg centres the sideways part is 0 and only depth counts, so a point in
        // the gap of the shorts is inside here.
        return new Vector2(MathF.Max(0, MathF.Abs(p.X) - centre.X), p.Z - centre.Z).Length() - radius;
    }

    public float RightShoe(Vector3 p)
    {
        Vector3 ankle = skeleton[Bone.RightFoot];
        // Height is measured from the ground and not from the ankle. Dividing by ShoeScale shrinks
        // distances too, so the result is multiplied by it at the end.
        Vector3 q = new Vector3(p.X - ankle.X, p.Y, p.Z - ankle.Z) / ShoeScale;
        float beyondBall = MathF.Max(q.Z - 0.12f, 0);

        float halfWidth = 0.047f + 0.011f * SmoothStep(-0.05f, 0.13f, q.Z) - beyondBall * 0.12f;
        float pastEnds = Math.Clamp(q.Z, -0.045f, 0.160f) - q.Z;
        float footprint = new Vector2(q.X - 0.003f, pastEnds).Length() - halfWidth;
        // The toe rises with the square of the way past the ball: at q.Z 0.16 that is 0.04 * 0.04
        // * 2.2, about 0.0035.
        float curledUp = beyondBall * beyondBall * 2.2f;
        float sole = Intersect(footprint - 0.006f, MathF.Abs(q.Y - 0.020f - curledUp) - 0.0205f, 0.010f);

        float upper = Capsule(q, new(0, 0.058f, -0.035f), new(0.003f, 0.046f, 0.150f), 0.049f, 0.040f);
        float instep = Capsule(q, new(0, 0.075f, -0.018f), new(0, 0.080f, 0.055f), 0.046f, 0.034f);
        float collar = Capsule(q, new(0, 0.07f, -0.018f), new(0, 0.142f, -0.020f), 0.046f, 0.050f);
        float tongue = Capsule(q, new(0, 0.10f, 0.030f), new(0, 0.158f, 0.028f), 0.030f, 0.020f);
        upper = Union(upper, instep, 0.03f);
        upper = Union(upper, collar, 0.025f);
        upper = Union(upper, tongue, 0.012f);
        // The upper is held to the bare footprint, while the sole reaches 0.006 beyond it and so
        // stands out as a rim.
        upper = Intersect(upper, footprint, 0.012f);
        // Collar and tongue would end at 0.192 and 0.178; this cuts both flat at 0.165.
        upper = Intersect(upper, q.Y - 0.165f, 0.008f);
        return Union(sole, upper, 0.004f) * ShoeScale;
    }

    public float RightKneePad(Vector3 p)
    {
        Vector3 knee = skeleton[Bone.RightShin] + new Vector3(0, 0, 0.010f) * _scale;
        float pad = Ellipsoid(
            p, knee + new Vector3(0, 0, 0.006f), new Vector3(0.080f * _girth, 0.078f * _scale, 0.082f * _girth));
        // The ellipsoid is 0.078 high to either side of the knee, so cutting at 0.052 leaves a
        // band with flat ends.
        return Intersect(pad, MathF.Abs(p.Y - knee.Y) - 0.052f * _scale, 0.012f);
    }

    /// <summary>How far down the arm a point lies, in metres from the shoulder.</summary>
    public float AlongArm(Vector3 p)
        => Vector3.Dot(BodySurface.ToRightSide(p) - skeleton[Bone.RightUpperArm], HumanSkeleton.ArmDirection);

    public float ArmHole(Vector3 p)
    {
        Vector3 shoulder = skeleton[Bone.RightUpperArm];
        if (HasSleeves)
        {
            Vector3 end = shoulder + (HumanSkeleton.ArmDirection * SleeveLength);
            Vector3 right = BodySurface.ToRightSide(p);
            float fromArm = SegmentDistance(right, end, end + HumanSkeleton.ArmDirection) - (0.22f * _scale);
            // Removes what lies past the sleeve's end, but only near the line of the arm; the
            // plane alone would cut anything else that far along ArmDirection.
            return MathF.Max(SleeveLength - AlongArm(p), fromArm);
        }

        return Capsule(
            BodySurface.ToRightSide(p),
            shoulder + new Vector3(0.030f, -0.070f, 0) * _scale,
            shoulder + new Vector3(0.030f, 0.12f, 0) * _scale,
            0.070f * _girth,
            0.050f * _girth);
    }

    public float NeckHole(Vector3 p)
    {
        Vector3 neck = skeleton[Bone.Neck];
        return MathF.Min(
            Ellipsoid(p, neck + new Vector3(0, 0.02f, 0.075f) * _scale, new Vector3(0.074f, 0.090f, 0.12f) * _girth),
            Ellipsoid(p, neck + new Vector3(0, 0.03f, -0.01f) * _scale, new Vector3(0.080f, 0.052f, 0.12f) * _girth));
    }

    /// <summary>How far before the middle of the trunk the jersey reaches at the belly.</summary>
    public float FindBelly()
    {
        const float Step = 0.005f;
        Vector3 p = skeleton[Bone.Spine];
        // Walks forward from the spine joint, so that joint must lie inside the jersey or its own
        // Z comes back. The result is a Z coordinate, up to one step too far.
        while (Jersey(p) < 0)
        {
            p.Z += Step;
        }

        return p.Z;
    }

    private float Sleeve(Vector3 p)
    {
        float down = Math.Clamp(AlongArm(p) / SleeveLength, 0, 1);
        Vector3 right = BodySurface.ToRightSide(p);
        Vector3 shoulder = skeleton[Bone.RightUpperArm];
        Vector3 off = right - shoulder - (HumanSkeleton.ArmDirection * AlongArm(p));
        float radius = 0.088f * _girth;
        if (_figure.Cut == JerseyCut.Winged)
        {
            // Hangs down from the arm, as cloth does.
            radius += 0.085f * down * _scale;
            // At the end of the sleeve, at scale 1, the radius has grown by 0.085 and the middle
            // moved by 0.062: the cloth gains 0.147 on the palm side and 0.023 on the other. The
            // folds below need the moved middle for their angle.
            off -= HumanSkeleton.PalmDirection * 0.062f * down * _scale;
            radius += 0.007f * down * MathF.Sin(MathF.Atan2(off.Z, off.Y) * 6);
        }
        else
        {
            radius += 0.014f * SmoothStep(0.72f, 0.80f, down) * _scale;
        }

        // Starts 0.05 before the shoulder, so that the sleeve reaches into the trunk and blends
        // with it.
        float sleeve = Intersect(off.Length() - radius, -0.05f - AlongArm(p), 0.03f);
        // Runs 0.02 past SleeveLength, which leaves the clean end to the cut by ArmHole.
        return MathF.Max(sleeve, AlongArm(p) - SleeveLength - 0.02f);
    }

    /// <summary>The middle, the radius and the fraction of the thigh at some height of a leg of the shorts.</summary>
    private (Vector3 Centre, float Radius, float Down) LegOfShorts(float height)
    {
        Vector3 hip = skeleton[Bone.RightThigh];
        Vector3 knee = skeleton[Bone.RightShin];
        float down = Math.Clamp((hip.Y - height) / (hip.Y - knee.Y), 0, 1);
        Vector3 centre =
            Vector3.Lerp(hip + new Vector3(0.006f, 0, -0.004f), knee + new Vector3(0.010f, 0, 0.004f), down);
        // At girth 1 this runs from 0.100 at the hip to 0.130 at the knee. With a radius of 0.130
        // and a centre at 0.100, the leg passes HalfGap by 0.044, and the centre moves out by half
        // of that, 0.022.
        float radius = (0.100f + 0.030f * down) * _girth;

        // The legs of a heavy man would melt into a skirt: each ends before the middle, and has its width outside.
        centre.X += MathF.Max(0, radius + HalfGap - centre.X) * 0.5f;
        return (centre, radius, down);
    }

    /// <summary>Below the chest the jersey hangs free of the body, in folds that deepen toward the hem.</summary>
    private float LooseCloth(Vector3 p)
    {
        float chest = skeleton[Bone.Chest].Y;
        float down = SmoothStep(chest + 0.03f * _scale, JerseyHem, p.Y);
        // Follows the figure's waist and hips by four fifths: Waist 0.9 and Hips 1.1 give a factor
        // of 0.92 at the top and 0.992 at the hem.
        float radiusX = (0.166f + 0.026f * down) * _girth
            * float.Lerp(1, _figure.Waist * (1 + down * (_figure.Hips - 1)), 0.8f);
        float radiusZ = (0.122f + 0.034f * down + 0.03f * _belly) * _girth;
        float z = p.Z - 0.006f - 0.03f * _belly * down;
        // An ellipse has no simple exact distance. Scaling by the smaller radius keeps the value
        // from overstating the distance within a level slice.
        float tube = (new Vector2(p.X / radiusX, z / radiusZ).Length() - 1) * MathF.Min(radiusX, radiusZ);
        tube += down * 0.0055f * MathF.Sin(MathF.Atan2(p.Z, p.X) * 7 + p.Y * 14);
        return Intersect(tube, p.Y - chest - 0.08f * _scale, 0.05f);
    }
}
