using System.Numerics;

namespace Sideline;

/// <summary>
/// Swings an elbow around the line from shoulder to hand no faster than a person can. Where a hand passes close to its
/// shoulder, as in many a fade from one clip to the next, the elbow would whip to the other side in a frame.
/// </summary>
internal sealed class Elbow(Skeleton skeleton, int arm)
{
    /// <summary>In metres a second.</summary>
    private const float FastestSwing = 5;

    private readonly Limb _limb = skeleton.Limbs[arm];

    /// <summary>From the shoulder to the elbow, as it was last seen; nothing when nobody saw it.</summary>
    private Vector3 _seen;

    /// <summary>Forgets where the elbow was.</summary>
    public void Reset() => _seen = Vector3.Zero;

    /// <summary>Holds a solved arm back; the hand stays where it is.</summary>
    public void Apply(SolvedPose pose, float seconds)
    {
        Vector3 shoulder = pose.Joints[_limb.Upper];
        Vector3 toElbow = pose.Joints[_limb.Lower] - shoulder;
        Vector3 line = Vector3.Normalize(pose.Joints[_limb.End] - shoulder);
        Vector3 wanted = Aside(toElbow, line);
        Vector3 before = Aside(_seen, line);
        _seen = toElbow;
        float angle = MathF.Atan2(Vector3.Dot(Vector3.Cross(before, wanted), line), Vector3.Dot(before, wanted));
        float farthest = FastestSwing * seconds / wanted.Length();
        if (!(MathF.Abs(angle) > farthest))
        {
            return;
        }

        Quaternion back = Quaternion.CreateFromAxisAngle(line, Math.Clamp(angle, -farthest, farthest) - angle);
        pose.Rotations[_limb.Upper] = back * pose.Rotations[_limb.Upper];
        pose.Rotations[_limb.Lower] = back * pose.Rotations[_limb.Lower];
        _seen = Vector3.Transform(toElbow, back);
        pose.Joints[_limb.Lower] = shoulder + _seen;
    }

    private static Vector3 Aside(Vector3 way, Vector3 line) => way - (line * Vector3.Dot(way, line));
}
