using System.Numerics;

namespace Sideline;

/// <summary>
/// Walks and runs in any direction at any speed by mixing strides. Three things keep the feet from sliding:
/// each foot's own contacts are aligned before mixing (a walk has other contact times than a run), planted feet
/// move under the body exactly as fast as the floor does, and the beat quickens when steps would get too long.
/// </summary>
internal sealed class StrideMotion(StrideSet set, Skeleton skeleton, float start) : Motion
{
    private const float StepClearance = 0.03f;
    private const float MixSeconds = 0.10f;
    private const float LeanSeconds = 0.12f;
    private const float FullSpeed = 6.5f;
    private const float BankDegrees = 13;
    private const float LeanPerAcceleration = 1.1f;
    private const float MaxLean = 11;

    /// <summary>Seconds in which the body takes up a loss of speed, and in which it rises from it again.</summary>
    private const float BrakeInSeconds = 0.04f;
    private const float BrakeOutSeconds = 0.20f;

    /// <summary>
    /// Metres that the hips sink, and that the foot in the air reaches ahead, in a stop from full speed.
    /// </summary>
    private const float BrakeDip = 0.26f;
    private const float BrakeReach = 0.15f;

    /// <summary>By so many metres the hips of a runner stay above those of the clip that he plays over his strides.</summary>
    private const float RoomToRun = 0.15f;

    private readonly StrideMix _mix = new(set);
    private readonly Pose _sample = new(skeleton.BoneCount);
    private readonly StepPhase[] _steps = new StepPhase[2];

    /// <summary>What is missing between the way the clips carry a planted foot and the way of the floor.</summary>
    private readonly Vector3[] _stretch = new Vector3[2];
    private Vector3 _mixVelocity;
    private Vector3 _acceleration;

    /// <summary>The speed that the legs are taking out of the body, as a share of the full one.</summary>
    private Vector3 _brake;
    private float _bank;
    private float _phase;
    private float _time = start;

    public override AnimationClip Clip => set.Over ?? set.Standing;

    public override float Time => _time;

    public override Placement Root => default;

    private float StandingTime => set.StandsInStep ? set.StandingTime(_phase) : _time;

    /// <summary>
    /// Begins in full movement instead of from a stand: in step with the strides that played before, if there were any.
    /// </summary>
    public void TakeOver(Vector3 velocity, StrideMotion? before)
    {
        _mixVelocity = before?._mixVelocity ?? velocity with { Y = 0 };
        _acceleration = before?._acceleration ?? Vector3.Zero;
        _bank = before?._bank ?? 0;
        _brake = before?._brake ?? Vector3.Zero;
        _phase = before?._phase ?? 0;
        _mix.Choose(_mixVelocity);
    }

    public override void Advance(float seconds, in MotionInput input, List<ClipEvent> events)
    {
        Follow(input, seconds);
        bool stood = _mix.IsStanding;
        _mix.Choose(_mixVelocity);
        if (stood && !_mix.IsStanding && !set.StandsInStep)
        {
            _phase = FirstStepPhase();
        }

        float cycle = _mix.FindCycleTime();
        float before = _phase;
        _phase += seconds / cycle;
        _time += seconds;
        if (set.Over is { } over)
        {
            over.CollectEvents(_time - seconds, _time, events);
        }
        else
        {
            CollectEvents(before, events);
        }

        _phase -= MathF.Floor(_phase);
        for (int foot = 0; foot < 2; foot++)
        {
            _steps[foot] = _mix.StepAt(foot, _phase);
            _stretch[foot] = -_mixVelocity * (_mix.StanceShare(foot) * cycle) - _mix.StanceTravel(foot);
        }
    }

    public override void Sample(Pose result)
    {
        set.Standing.Sample(StandingTime, result);
        float total = 1 - _mix.Weight;
        foreach ((Stride stride, float weight) in _mix.Shares)
        {
            stride.Clip.Sample(stride.BodyTime(_phase), _sample);
            _sample.Goals[0] = stride.FootAt(0, _steps[0]);
            _sample.Goals[1] = stride.FootAt(1, _steps[1]);
            total += weight;
            result.BlendToward(_sample, weight / total);
        }

        for (int foot = 0; foot < 2 && !_mix.IsStanding; foot++)
        {
            result.Contact[foot] = _steps[foot].IsDown ? 1 : 0;
            result.Goals[foot].Position += _stretch[foot] * StretchAmount(foot);
            result.Goals[foot].Position += _brake * (BrakeReach * ReachAmount(foot));
            LiftOffFloor(result, foot);
        }

        if (set.Over is { } over)
        {
            over.Sample(_time, _sample);
            result.Hips = BendWith(_sample.Hips, result.Hips);
            result.TakeUpperBody(_sample, skeleton);
        }

        LeanInto(result);
        result.Hips -= Vector3.UnitY * (_brake.Length() * BrakeDip);
    }

    public override HeldProp SampleProp()
    {
        HeldProp held = set.Standing.HeldPropAt(StandingTime);
        float total = 1 - _mix.Weight;
        foreach ((Stride stride, float weight) in _mix.Shares)
        {
            total += weight;
            held = held.BlendTo(stride.Clip.HeldPropAt(stride.BodyTime(_phase)), weight / total);
        }

        return (set.Over?.HeldPropAt(_time) is { } over ? over.CarriedBy(BendWith(over.Hips, held.Hips)) : held)
            .Lean(Lean());
    }

    /// <summary>A trunk that bends down to the floor takes the hips along, as far as legs can still run below them.</summary>
    private static Vector3 BendWith(Vector3 over, Vector3 hips)
        => hips with { Y = MathF.Min(hips.Y, over.Y + RoomToRun) };

    private void Follow(in MotionInput input, float seconds)
    {
        Vector3 wanted = input.Velocity with { Y = 0 };
        if (seconds > 0)
        {
            float ease = 1 - MathF.Exp(-seconds / LeanSeconds);
            float wantedBank = -input.Turn * wanted.Length() / FullSpeed * BankDegrees;
            _acceleration = Vector3.Lerp(_acceleration, (wanted - _mixVelocity) / MixSeconds, ease);
            _bank = float.Lerp(_bank, wantedBank, ease);
        }

        // The mix follows a little late: a foot in the air needs time to get to its new place.
        _mixVelocity = Vector3.Lerp(wanted, _mixVelocity, MathF.Exp(-seconds / MixSeconds));

        float lost = Vector3.Dot(_mixVelocity - wanted, _mixVelocity) / MathF.Max(_mixVelocity.LengthSquared(), 1);
        Vector3 brake = _mixVelocity * (Math.Clamp(lost, 0, 1) / FullSpeed);
        float lag = brake.LengthSquared() > _brake.LengthSquared() ? BrakeInSeconds : BrakeOutSeconds;
        _brake = Vector3.Lerp(brake, _brake, MathF.Exp(-seconds / lag));
    }

    /// <summary>
    /// A braking foot reaches out through the air, and gives that way back while the body comes over it.
    /// </summary>
    private float ReachAmount(int foot) => _steps[foot].IsDown ? 1 - _steps[foot].Progress : _steps[foot].Progress;

    /// <summary>Starts with a foot that is just leaving the floor: the right one for a way to the right.</summary>
    private float FirstStepPhase()
    {
        bool rightFirst = _mixVelocity.X > 0;
        return rightFirst ? _mix.RightLanding + _mix.StanceShare(1) : _mix.StanceShare(0);
    }

    /// <summary>Events come from the clip that shows most.</summary>
    private void CollectEvents(float before, List<ClipEvent> events)
    {
        Stride? main = null;
        float mostWeight = set.StandsInStep ? 1 - _mix.Weight : 0;
        foreach ((Stride stride, float weight) in _mix.Shares)
        {
            if (weight > mostWeight)
            {
                main = stride;
                mostWeight = weight;
            }
        }

        if (main is not null)
        {
            main.Clip.CollectEvents(main.BodyTime(before), main.BodyTime(_phase), events);
        }
        else if (set.StandsInStep)
        {
            set.Standing.CollectEvents(set.StandingTime(before), set.StandingTime(_phase), events);
        }
    }

    /// <summary>
    /// Half a stretch ahead at landing, half a stretch behind at toe-off, and back through the air without a
    /// jolt in speed at either end.
    /// </summary>
    private float StretchAmount(int foot)
    {
        float t = _steps[foot].Progress;
        if (_steps[foot].IsDown)
        {
            return t - 0.5f;
        }

        float stance = _mix.StanceShare(foot);
        float speed = (1 - stance) / stance;
        float t2 = t * t;
        float t3 = t2 * t;
        return 0.5f - (3 * t2 - 2 * t3) + speed * (2 * t3 - 3 * t2 + t);
    }

    /// <summary>Mixed with a standing foot, a slow step would shuffle; this keeps its toes off the floor.</summary>
    private void LiftOffFloor(Pose pose, int foot)
    {
        if (_steps[foot].IsDown)
        {
            return;
        }

        int toes = skeleton.Limbs[foot].Tip;
        LimbGoal goal = pose.Goals[foot];
        float ball = goal.Position.Y + Vector3.Transform(skeleton.Offset(toes), goal.Rotation).Y;
        float clearance = StepClearance * MathF.Min(1, 3 * MathF.Sin(_steps[foot].Progress * MathF.PI));
        float missing = skeleton.Joints[toes].Y + clearance - ball;
        if (missing > 0)
        {
            pose.Goals[foot].Position += Vector3.UnitY * missing;
        }
    }

    /// <summary>
    /// Leans forward to speed up, back to stop, and into turns. Hands and ball lean with the body; the feet
    /// stay on the floor.
    /// </summary>
    private void LeanInto(Pose pose)
    {
        Quaternion lean = Lean();
        Vector3 hips = pose.Hips;
        pose.Rotations[0] = lean * pose.Rotations[0];
        for (int arm = Skeleton.LeftArm; arm <= Skeleton.RightArm; arm++)
        {
            LimbGoal goal = pose.Goals[arm];
            pose.Goals[arm] = new LimbGoal(
                hips + Vector3.Transform(goal.Position - hips, lean), lean * goal.Rotation);
        }

        pose.Held = pose.Held.Lean(lean);
    }

    private Quaternion Lean()
    {
        float pitch = Math.Clamp(_acceleration.Z * LeanPerAcceleration, -MaxLean, MaxLean);
        float roll = Math.Clamp(-_acceleration.X * LeanPerAcceleration, -MaxLean, MaxLean) + _bank;
        return Turn.Degrees(pitch, 0, roll);
    }
}
