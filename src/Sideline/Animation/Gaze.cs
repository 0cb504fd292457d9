/*
 * Lays a gaze over a pose that the motion has already filled. Apply first twists the chest, then
 * measures the target from that twisted chest, so neck and head only make up what is left.
 * Strength and angles are eased from call to call, so one instance serves one body and gets a
 * fresh pose each time; the twist would add up on a reused one.
 */
using System.Numerics;

namespace Sideline;

/// <summary>Turns chest, neck and head toward a point, as far and as fast as they can.</summary>
internal sealed class Gaze(Skeleton skeleton)
{
    private const float MaxYaw = 72;
    private const float MaxTwist = 35;
    private const float MaxUp = 50;
    private const float MaxDown = 40;
    private const float NeckShare = 0.4f;
    private const float EaseSeconds = 0.12f;

    private float _twist;
    private float _yaw;
    private float _pitch;
    private float _strength;

    /// <summary>Follows a point relative to the root, or hands the head back to the motion.</summary>
    public void Apply(Pose pose, Vector3? point, float seconds, GazeWeights weights)
    {
        // Keeps the easing independent of frame rate: after 0.12 seconds, in one step or several,
        // about 63% of the way to a fixed target is done.
        float ease = 1 - MathF.Exp(-seconds / EaseSeconds);
        _strength = float.Lerp(_strength, point is null ? 0 : weights.Whole, ease);
        if (weights.Chest > 0)
        {
            float aside = point is { } seen ? MathF.Atan2(seen.X, seen.Z) / Turn.Degree : 0;
            // A point at (1, 0, 1) lies 45 degrees aside, is clamped to 35, and with a chest
            // weight of 0.5 at full strength asks for 17.5.
            _twist = float.Lerp(_twist, Math.Clamp(aside, -MaxTwist, MaxTwist) * weights.Chest * _strength, ease);
            pose.Rotations[skeleton.Parents[skeleton.Neck]] *= Turn.Degrees(0, _twist, 0);
        }

        // Without a point, yaw and pitch keep their last values, and the falling strength alone
        // leads the head back.
        if (point is { } target)
        {
            Vector3 eyes = pose.Hips + Vector3.UnitY * (skeleton.Joints[skeleton.Head].Y - skeleton.Joints[0].Y);
            Vector3 direction = Vector3.Normalize(
                Vector3.Transform(target - eyes, Quaternion.Conjugate(ChestRotation(pose))));
            // Stiffness only narrows the range above 0.6; at 0.8 the limit is 36 degrees.
            float most = MathF.Min(MaxYaw, 180 * (1 - weights.Stiffness));
            float wantedYaw = Math.Clamp(MathF.Atan2(direction.X, direction.Z) / Turn.Degree, -most, most);
            float wantedPitch = Math.Clamp(-MathF.Asin(direction.Y) / Turn.Degree, -MaxUp, MaxDown);
            _yaw = float.Lerp(_yaw, wantedYaw, ease);
            _pitch = float.Lerp(_pitch, wantedPitch, ease);
        }

        if (_strength > 0.01f)
        {
            Blend(pose, skeleton.Neck, NeckShare * weights.Head);
            Blend(pose, skeleton.Head, (1 - NeckShare) * weights.Head);
        }
    }

    private void Blend(Pose pose, int bone, float share)
    {
        Quaternion turned = Turn.Degrees(_pitch * share, _yaw * share, 0);
        // Replaces the motion's rotation rather than adding to it. With a head weight of 1, a yaw
        // of 50 is split into 20 for the neck and 30 for the head.
        pose.Rotations[bone] = Quaternion.Slerp(pose.Rotations[bone], turned, _strength);
    }

    private Quaternion ChestRotation(Pose pose)
    {
        Quaternion rotation = Quaternion.Identity;
        for (int bone = skeleton.Parents[skeleton.Neck]; bone >= 0; bone = skeleton.Parents[bone])
        {
            rotation = pose.Rotations[bone] * rotation;
        }

        return rotation;
    }
}
