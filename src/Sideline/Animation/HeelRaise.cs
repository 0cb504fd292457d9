using System.Numerics;

namespace Sideline;

/// <summary>
/// A foot on the floor whose leg would be too short lifts its heel and turns around the ball of the foot, which
/// stays where it is.
/// </summary>
public sealed class HeelRaise(Skeleton skeleton, Limb leg)
{
    private const float MaxPitch = 72;
    private const int SearchSteps = 10;

    private readonly Vector3 _ankleToBall = skeleton.Offset(leg.Tip);
    private readonly float _reach = skeleton.LimbLength(leg) * 0.992f;

    /// <returns>The pitch in degrees to add to the foot's rotation; 0 if the leg is long enough.</returns>
    public float FindPitch(Vector3 ballOfFoot, Quaternion foot, Vector3 hipJoint)
    {
        bool IsTooFar(float pitch) => (AnkleAt(ballOfFoot, foot, pitch) - hipJoint).Length() > _reach;

        if (!IsTooFar(0))
        {
            return 0;
        }

        float low = 0;
        float high = PitchTowardHip(ballOfFoot, foot, hipJoint);
        for (int i = 0; i < SearchSteps; i++)
        {
            float middle = (low + high) / 2;
            if (IsTooFar(middle))
            {
                low = middle;
            }
            else
            {
                high = middle;
            }
        }

        return high;
    }

    /// <summary>Where the ankle is when the heel is raised by this many degrees around the ball of the foot.</summary>
    public Vector3 AnkleAt(Vector3 ballOfFoot, Quaternion foot, float pitch) =>
        ballOfFoot - Vector3.Transform(_ankleToBall, foot * Turn.Degrees(pitch, 0, 0));

    /// <summary>
    /// Where the ankle comes nearest to the hip. Raising the heel further would take it away again, and the foot
    /// would snap upright in the moment the leg gets too short.
    /// </summary>
    private float PitchTowardHip(Vector3 ballOfFoot, Quaternion foot, Vector3 hipJoint)
    {
        Vector3 toHip = Vector3.Transform(hipJoint - ballOfFoot, Quaternion.Conjugate(foot));
        float hipAngle = MathF.Atan2(toHip.Z, toHip.Y);
        float ankleAngle = MathF.Atan2(-_ankleToBall.Z, -_ankleToBall.Y);
        return Math.Clamp(Turn.Wrap(hipAngle - ankleAngle) / Turn.Degree, 0, MaxPitch);
    }
}
