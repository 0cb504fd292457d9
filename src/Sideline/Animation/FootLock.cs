using System.Numerics;

namespace Sideline;

/// <summary>
/// Keeps a foot that carries weight exactly where it came down, whatever fades, turns or game physics do to the
/// rest of the body. Whenever the foot has to get somewhere else (it leaves the floor, or stands too far from
/// where the pose wants it), it goes there in an arc through the air, never along the floor.
/// </summary>
internal sealed class FootLock
{
    private const float TouchHeight = 0.03f;
    private const float ArcSeconds = 0.20f;
    private const float ArcHeight = 0.08f;
    private const float FullArcLength = 0.20f;
    private const float SettleSeconds = 0.35f;
    private const float MaxRunningOffset = 0.45f;
    private const float MaxStandingOffset = 0.07f;
    private const float MaxRunningTwist = 75 * Turn.Degree;
    private const float MaxStandingTwist = 25 * Turn.Degree;

    private readonly record struct Footprint(Vector3 Ball, float Yaw);

    private readonly Skeleton _skeleton;
    private readonly int _foot;
    private readonly Limb _leg;
    private readonly HeelRaise _heel;

    /// <summary>Where the foot is held or will land; null while the pose has it in the air.</summary>
    private Footprint? _anchor;
    private float _secondsHeld;

    /// <summary>The way still to go at the start of the current arc.</summary>
    private Vector3 _arcOffset;
    private float _arcTwist;
    private float _arcProgress = 1;

    public FootLock(Skeleton skeleton, int foot)
    {
        _skeleton = skeleton;
        _foot = foot;
        _leg = skeleton.Limbs[foot];
        _heel = new HeelRaise(skeleton, _leg);
    }

    public bool IsInAir => _anchor is null || _arcProgress < 1;

    public void Reset()
    {
        _anchor = null;
        _arcProgress = 1;
    }

    /// <summary>Fits the foot; it may not step while the other one is in the air.</summary>
    public void Apply(Pose pose, Placement place, float seconds, bool mayStep)
    {
        Footprint posed = FindFootprint(pose, place);
        bool touches = pose.Contact[_foot] > 0.5f && posed.Ball.Y < _skeleton.Joints[_leg.Tip].Y + TouchHeight;
        _arcProgress = MathF.Min(1, _arcProgress + seconds / ArcSeconds);
        _secondsHeld += seconds;

        if (_anchor is null && touches)
        {
            _anchor = posed;
            _secondsHeld = 0;
        }
        else if (_anchor is { } held && !touches)
        {
            BeginArc(held, posed);
            _anchor = null;
        }
        else if (_anchor is { } strained && mayStep && _arcProgress >= 1 && IsTooFar(strained, posed))
        {
            BeginArc(strained, posed);
            _anchor = posed;
        }

        MoveFoot(pose, place, _anchor ?? posed, posed);
    }

    private Footprint FindFootprint(Pose pose, Placement place)
    {
        LimbGoal goal = pose.Goals[_foot];
        Vector3 ball = goal.Position + Vector3.Transform(_skeleton.Offset(_leg.Tip), goal.Rotation);
        Vector3 forward = Vector3.Transform(Vector3.UnitZ, goal.Rotation);
        return new Footprint(place.ToWorld(ball), place.Yaw + MathF.Atan2(forward.X, forward.Z));
    }

    /// <summary>A running foot leaves the floor soon anyway; a standing one would stay in an odd place.</summary>
    private bool IsTooFar(Footprint held, Footprint posed)
    {
        bool settled = _secondsHeld > SettleSeconds;
        Vector3 offset = (held.Ball - posed.Ball) with { Y = 0 };
        return offset.Length() > (settled ? MaxStandingOffset : MaxRunningOffset)
            || MathF.Abs(Turn.Wrap(held.Yaw - posed.Yaw)) > (settled ? MaxStandingTwist : MaxRunningTwist);
    }

    private void BeginArc(Footprint from, Footprint to)
    {
        float left = ArcLeft;
        _arcOffset = (from.Ball + _arcOffset * left - to.Ball) with { Y = 0 };
        _arcTwist = Turn.Wrap(from.Yaw + _arcTwist * left - to.Yaw);
        _arcProgress = 0;
    }

    private float ArcLeft => 1 - Sdf.SmoothStep(0, 1, _arcProgress);

    private void MoveFoot(Pose pose, Placement place, Footprint target, Footprint posed)
    {
        float height = ArcHeight * MathF.Min(1, _arcOffset.Length() / FullArcLength);
        Vector3 ball = target.Ball + _arcOffset * ArcLeft;
        ball.Y = posed.Ball.Y + height * MathF.Sin(_arcProgress * MathF.PI);
        float twist = target.Yaw + _arcTwist * ArcLeft - posed.Yaw;

        Quaternion rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, twist) * pose.Goals[_foot].Rotation;
        Vector3 localBall = place.ToLocal(ball);
        float pitch = 0;
        if (_anchor is not null)
        {
            Vector3 hipJoint = pose.Hips + Vector3.Transform(_skeleton.Offset(_leg.Upper), pose.Rotations[0]);
            pitch = _heel.FindPitch(localBall, rotation, hipJoint);
        }

        Quaternion raise = Turn.Degrees(pitch, 0, 0);
        pose.Goals[_foot] = new LimbGoal(_heel.AnkleAt(localBall, rotation, pitch), rotation * raise);
        pose.Rotations[_leg.Tip] = Quaternion.Conjugate(raise) * pose.Rotations[_leg.Tip]; // toes stay flat
    }
}
