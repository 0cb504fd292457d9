using System.Numerics;

namespace Sideline;

/// <summary>
/// Plays the states of a controller on the body below its object and fades between them. What a clip sends on its
/// way reaches the object as named messages. Bones are worked out only when somebody asks where they are, from
/// the clips alone; see <see cref="PoseForDrawing"/> for what the eye gets on top. Its template may add
/// <see cref="States"/> and <see cref="Transitions"/>, which also move widgets and plain objects.
/// </summary>
/// <remarks>It steps early in the frame: whoever follows a hand finds it where it will be drawn.</remarks>
[StepOrder(-51)]
public sealed partial class Animator : Component
{
    private readonly MotionStack _motions = new();
    private readonly List<ClipEvent> _events = [];
    private AnimatorController? _controller;
    private Skeleton? _skeleton;
    private Vector3 _lastPosition;
    private MotionInput _travel;

    /// <summary>The bones that the clips are made for.</summary>
    public Skeleton? Skeleton
    {
        get => _skeleton;
        set
        {
            _skeleton = value;
            _bones = null;
        }
    }

    /// <summary>What can be played. A new controller starts with its first state.</summary>
    public AnimatorController? Controller
    {
        get => _controller;
        set
        {
            _controller = value;
            _motions.Clear();
        }
    }

    /// <summary>Whether there is something to play.</summary>
    public bool IsInitialized => IsBody ? _controller is not null : States.Count > 0;

    /// <summary>How fast everything plays; 1 as authored.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>
    /// On: the way that a clip travels is left to whoever moves the object, and the body stays over it.
    /// Off: the body itself leaves its object.
    /// </summary>
    public bool RootMotion { get; set; }

    private float Pace => Speed * (_state?.Speed ?? 1);

    /// <summary>Fades to a state over a share of that state's length.</summary>
    public void CrossFade(string state, float normalizedDuration, int layer = 0, float normalizedOffset = 0)
    {
        float length = LengthOf(state) ?? 0;
        Begin(state, normalizedDuration * length, layer, normalizedOffset * length);
    }

    /// <summary>Fades to a state over some seconds.</summary>
    public void CrossFadeInFixedTime(string state, float seconds, int layer = 0, float offsetSeconds = 0)
        => Begin(state, seconds, layer, offsetSeconds);

    /// <summary>Plays a state at once.</summary>
    public void Play(string state, int layer = 0, float normalizedTime = 0)
        => CrossFade(state, 0, layer, normalizedTime);

    /// <summary>What plays; during a fade, what it leads away from.</summary>
    public AnimatorState CurrentState(int layer = 0)
        => Layer(layer) is { IsEmpty: false } motions ? Describe(motions.Current) : _acted with { Speed = Pace };

    /// <summary>What a running fade leads to; nothing while there is none.</summary>
    public AnimatorState NextState(int layer = 0)
        => Layer(layer) is { IsFading: true } motions ? Describe(motions.Newest) : default;

    /// <summary>Whether a fade is running.</summary>
    public bool IsInTransition(int layer = 0) => Layer(layer).IsFading;

    /// <inheritdoc/>
    protected internal override void OnCreated() => _lastPosition = Transform.Position;

    /// <inheritdoc/>
    protected internal override void OnFrame()
    {
        if (!IsInitialized)
        {
            return;
        }

        if (IsBody)
        {
            AdvanceBody();
        }
        else
        {
            AdvanceActs(Time.Delta * Pace);
        }

        if (States.Count + Transitions.Count > 0 && !(IsBody && _motions.IsEmpty))
        {
            RunMachine();
        }
    }

    private void AdvanceBody()
    {
        if (_bones is null)
        {
            BindBones(_skeleton!);
        }

        if (_motions.IsEmpty)
        {
            Begin(States.Count > 0 ? States[0].Name : _controller!.FirstState, 0, 0, 0);
        }

        float seconds = Time.Delta * Pace;
        _travel = Travel();
        _motions.Advance(seconds, _travel, _events);
        ForgetPose();
        foreach (ClipEvent passed in _events)
        {
            if (passed.Message.Length > 0)
            {
                Object.Send(passed.Message, passed.Argument);
            }
        }

        _events.Clear();
    }

    private MotionStack Layer(int layer) => layer == 0
        ? _motions
        : throw new ArgumentOutOfRangeException(nameof(layer), layer, "An animator has one layer, number 0.");

    private void Miss(string state) => Log.WarnOnce($"{_controller?.Name ?? Object.Name} cannot play \"{state}\".");

    private void Begin(string state, float fadeSeconds, int layer, float start)
    {
        MachineState? written = FindState(state);
        if (!IsBody && written is not null)
        {
            _acted = new AnimatorState(state, null, start, 1) { Seconds = LengthOf(state) ?? 0, Loops = written.Loops };
            Enter(written, start);
            return;
        }

        if (_skeleton is null || _controller?.Begin(written?.Plays ?? state, _skeleton, start) is not { } motion)
        {
            Miss(state);
            return;
        }

        if (motion is StrideMotion strides)
        {
            strides.TakeOver(_travel.Velocity, _motions.IsEmpty ? null : _motions.Newest.Motion as StrideMotion);
        }

        Layer(layer).Push(state, motion, fadeSeconds > 0 ? MathF.Max(fadeSeconds, SecondsToTurnTo(motion)) : 0);
        ForgetPose();
        Enter(written, start);
    }

    private AnimatorState Describe(MotionStack.Entry entry)
        => new(entry.Name, entry.Motion.Clip, entry.Motion.Time, Pace);

    /// <summary>How the object has moved since the last frame; a leap to another place is no movement.</summary>
    private MotionInput Travel()
    {
        const float MostSpeed = 12;
        float seconds = Time.Delta;
        Vector3 position = Transform.Position;
        Vector3 way = position - _lastPosition;
        _lastPosition = position;
        return seconds <= 0 || way.Length() > MostSpeed * seconds
            ? new MotionInput(Vector3.Zero, GetFloat(TurnParameter))
            : new MotionInput(
                Vector3.Transform(way / seconds, Quaternion.Conjugate(Transform.Rotation)),
                GetFloat(TurnParameter));
    }
}
