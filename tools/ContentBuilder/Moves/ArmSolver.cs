/*
 * Poses one arm from the hand backwards. Solve derives the hand's rotation and the wrist from the
 * goal, turns the shoulder blade towards that wrist, and only then places elbow and forearm
 * between shoulder and wrist. Results go into the MovePose, whose chest must already be posed,
 * because the shoulder blade and elbow are steered relative to it.
 */
using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>Where the palm is, which way it faces and where the fingers point.</summary>
internal readonly record struct HandGoal(Vector3 Palm, Vector3 Facing, Vector3 Fingers)
{
    /// <summary>
    /// Blended directions lose length, halfway between perpendicular ones to about 0.71, so they
    /// need normalizing before use. Opposite ones cancel to zero halfway.
    /// </summary>
    public HandGoal BlendTo(HandGoal other, float amount) => new(
        Vector3.Lerp(Palm, other.Palm, amount),
        Vector3.Lerp(Facing, other.Facing, amount),
        Vector3.Lerp(Fingers, other.Fingers, amount));
}

/// <summary>Bends an arm so that the palm arrives at its goal, with shoulder blade and forearm helping.</summary>
internal sealed class ArmSolver(HumanSkeleton skeleton)
{
    private readonly float _scale = skeleton.Scale;

    /// <returns>Where the palm really got to; the goal may be out of reach.</returns>
    public Vector3 Solve(MovePose pose, bool leftArm, HandGoal goal, float fingerCurl)
    {
        // The additions below rely on Bone listing clavicle, upper arm, forearm, hand and fingers
        // in a row for both arms.
        Bone clavicle = leftArm ? Bone.LeftClavicle : Bone.RightClavicle;
        (Bone upper, Bone fore, Bone hand, Bone fingers) = (clavicle + 1, clavicle + 2, clavicle + 3, clavicle + 4);
        float side = leftArm ? -1 : 1;
        Vector3 restArm = leftArm ? HumanSkeleton.Mirror(HumanSkeleton.ArmDirection) : HumanSkeleton.ArmDirection;
        Vector3 restPalm = leftArm ? HumanSkeleton.Mirror(HumanSkeleton.PalmDirection) : HumanSkeleton.PalmDirection;

        // Fingers must not be parallel to Facing, or nothing is left to normalize.
        Vector3 fingerDirection = PerpendicularTo(goal.Facing, goal.Fingers);
        Quaternion handRotation = Turn.BetweenPairs(restArm, restPalm, fingerDirection, goal.Facing);
        // The palm lies a little beyond the wrist and to the palm's side; this offset turns with
        // the hand and leads from the wanted palm back to the wrist.
        Vector3 wristToPalm = Vector3.Transform((restArm * 0.0719f + restPalm * 0.0197f) * _scale, handRotation);
        Vector3 wrist = goal.Palm - wristToPalm;

        pose.Attach(clavicle);
        // Must come before the shoulder is read, since turning the blade moves it.
        pose.Rotate(clavicle, TurnShoulderBlade(pose, clavicle, side, wrist));
        Vector3 shoulder = pose.Attach(upper);

        Vector3 restUpper = skeleton.Offset((int)fore);
        Vector3 restFore = skeleton.Offset((int)hand);
        Vector3 elbowDirection = ElbowDirection(pose, side, wrist - shoulder);
        (Vector3 elbow, Vector3 end, Vector3 hinge) = TwoBone.Place(
            shoulder, wrist, restUpper.Length(), restFore.Length(), elbowDirection);

        // Both arm bones are turned with this same rest hinge, so that they bend in one plane at
        // the elbow.
        Vector3 restHinge = Vector3.Cross(restUpper, Vector3.UnitZ);
        pose.Rotate(upper, Turn.BetweenPairs(restUpper, restHinge, elbow - shoulder, hinge));
        Quaternion foreRotation = Turn.BetweenPairs(restFore, restHinge, end - elbow, hinge);
        // The share stands on the right and so acts first, spinning the bone about its resting
        // axis before it is aimed.
        pose.Rotate(fore, foreRotation * ShareOfHandTwist(foreRotation, handRotation, restArm));
        pose.Place(fore, elbow);
        pose.Place(hand, end);
        pose.Rotate(hand, handRotation);

        Vector3 knuckles = Vector3.Normalize(Vector3.Cross(restArm, restPalm));
        pose.Attach(fingers);
        pose.Rotate(fingers, handRotation * Quaternion.CreateFromAxisAngle(knuckles, fingerCurl * Turn.Degree));
        // Keeps the larger miss, so the second arm does not wipe out that of the first.
        pose.WristMiss = MathF.Max(pose.WristMiss, (wrist - end).Length());
        return end + wristToPalm;
    }

    private static Vector3 PerpendicularTo(Vector3 axis, Vector3 v)
    {
        axis = Vector3.Normalize(axis);
        return Vector3.Normalize(v - axis * Vector3.Dot(v, axis));
    }

    /// <summary>The shoulder blade rises with a high hand and slides forward with a far one.</summary>
    private Quaternion TurnShoulderBlade(MovePose pose, Bone clavicle, float side, Vector3 wrist)
    {
        Quaternion chest = pose.Rotation(Bone.Chest);
        // Seen from the chest and divided by the scale, so that the limits below suit bodies of
        // any size.
        Vector3 hand = Vector3.Transform(wrist - pose.Position(clavicle), Quaternion.Conjugate(chest)) / _scale;
        float rise = Sdf.SmoothStep(-0.05f, 0.55f, hand.Y) * 30;
        // A hand 0.5 ahead slides the blade by 13 degrees; the limits are met at about 0.85 ahead
        // and 0.54 behind.
        float forward = Math.Clamp(hand.Z * 26, -14, 22);
        return chest * Turn.Degrees(0, -side * forward, side * rise);
    }

    /// <summary>Down and back for low hands, forward and out for high ones.</summary>
    private Vector3 ElbowDirection(MovePose pose, float side, Vector3 shoulderToWrist)
    {
        Quaternion chest = pose.Rotation(Bone.Chest);
        Vector3 hand = Vector3.Transform(shoulderToWrist, Quaternion.Conjugate(chest)) / _scale;
        float high = Sdf.SmoothStep(0, 0.40f, hand.Y);
        // From low to high the sideways part grows from 0.55 to 0.70, the height from -0.8 to -0.3
        // and the depth from -0.55 to 0.45, so even then the elbow points somewhat down.
        Vector3 direction = new(side * (0.55f + 0.15f * high), -0.8f + 0.5f * high, -0.55f + 1.0f * high);
        return Vector3.Normalize(Vector3.Transform(direction, chest));
    }

    /// <summary>The forearm takes half of the hand's twist, or the wrist would look wrung out.</summary>
    private static Quaternion ShareOfHandTwist(Quaternion fore, Quaternion hand, Vector3 axis)
    {
        // The hand's rotation as seen from the forearm. Only its part about the arm's axis is
        // used, so bending at the wrist is left to the hand; a twist of 80 degrees gives the
        // forearm 44.
        Quaternion difference = Quaternion.Conjugate(fore) * hand;
        Vector3 vector = new(difference.X, difference.Y, difference.Z);
        float twist = Turn.Wrap(2 * MathF.Atan2(Vector3.Dot(vector, axis), difference.W));
        return Quaternion.CreateFromAxisAngle(axis, twist * 0.55f);
    }
}
