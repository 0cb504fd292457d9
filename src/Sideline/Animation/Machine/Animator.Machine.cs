namespace Sideline;

/// <content>
/// The state machine that a template writes. Without a skeleton its states play acts, and it begins anew, with no
/// parameter set, whenever it is switched on.
/// </content>
public sealed partial class Animator
{
    // What lies at the very start of a state is passed as well.
    private const float JustBefore = 1e-4f;

    private List<Acts>? _acts;
    private MachineState? _state;
    private AnimatorState _acted;
    private float _passedUntil;
    private int _entries;

    /// <summary>
    /// The states; the first plays until something else is asked for. A body also plays those of its controller.
    /// </summary>
    public List<MachineState> States { get; set; } = [];

    /// <summary>The ways between the states. None is taken during a fade.</summary>
    public List<Transition> Transitions { get; set; } = [];

    private bool IsBody => _skeleton is not null;

    private List<Acts> OwnActs
        => _acts ??= Object.GetAllInChildren<Acts>(inactiveToo: true)
            .FindAll(acts => acts.Object.GetInParents<Animator>() == this);

    /// <summary>How many seconds a state takes as authored; none for one that cannot be played.</summary>
    public float? LengthOf(string state)
    {
        MachineState? written = FindState(state);
        if (IsBody || written is null)
        {
            return _controller?.LengthOf(written?.Plays ?? state);
        }

        float longest = 0;
        foreach (Acts acts in OwnActs)
        {
            longest = Math.Max(longest, acts.LengthOf(written.Plays ?? state));
        }

        return written.Seconds ?? longest;
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        if (!IsBody && _state is null && States.Count > 0)
        {
            Begin(States[0].Name, 0, 0, 0);
        }
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled()
    {
        if (!IsBody)
        {
            _state = null;
            _acted = default;
            _numbers.Clear();
            _triggers.Clear();
            ShowActs();
        }
    }

    private static bool Passes(float moment, float before, in AnimatorState now)
        => now.Loops && now.Seconds > 0
            ? MathF.Floor((now.Time - moment) / now.Seconds) > MathF.Floor((before - moment) / now.Seconds)
                && now.Time >= moment
            : before < moment && moment <= now.Time;

    private MachineState? FindState(string name)
    {
        foreach (MachineState state in States)
        {
            if (state.Name == name)
            {
                return state;
            }
        }

        return null;
    }

    private void Enter(MachineState? state, float start)
    {
        if (_state?.Holds is { } released)
        {
            SetBool(released, false);
        }

        _state = state;
        _passedUntil = start - JustBefore;
        _entries++;
        if (state?.Holds is { } held)
        {
            SetBool(held, true);
        }

        ShowActs();
        state?.Entered.Raise();
    }

    private void AdvanceActs(float seconds)
    {
        _acted = _acted with { Time = _acted.Time + seconds };
        ShowActs();
    }

    private void ShowActs()
    {
        if (IsBody)
        {
            return;
        }

        float time = _acted is { Loops: true, Seconds: > 0 } ? _acted.Time % _acted.Seconds : _acted.Time;
        foreach (Acts acts in OwnActs)
        {
            acts.Pose(_state?.Plays ?? _state?.Name, time);
        }
    }

    private void RunMachine()
    {
        AnimatorState now = IsBody ? Describe(_motions.Newest) : _acted;
        (float before, int entry) = (_passedUntil, _entries);
        _passedUntil = now.Time;
        for (int i = 0; entry == _entries && i < _state?.Events.Count; i++)
        {
            if (Passes(_state.Events[i].At, before, now))
            {
                _state.Events[i].Passed.Raise();
            }
        }

        // An event may have played something else, or switched the animator off.
        if (entry == _entries && IsRunning && !_motions.IsFading)
        {
            MoveOn(now.Name, now.Loops ? Passes(now.Seconds, before, now) : now.Time >= now.Seconds);
        }
    }

    private void MoveOn(string from, bool isAtEnd)
    {
        foreach (Transition way in Transitions)
        {
            if ((isAtEnd || !way.AtEnd) && IsOpen(way, from))
            {
                foreach (Condition condition in way.When)
                {
                    ResetTrigger(condition.Parameter);
                }

                Begin(way.To, way.Fade, 0, 0);
                return;
            }
        }

        if (isAtEnd && _state?.Next is { } next)
        {
            Begin(next, Transition.UsualFade, 0, 0);
        }
    }

    private bool IsOpen(Transition way, string from)
    {
        bool isTriggered = false;
        foreach (Condition condition in way.When)
        {
            bool isSet = _triggers.Contains(condition.Parameter);
            isTriggered |= isSet;
            if (!condition.HoldsFor(isSet ? 1 : GetFloat(condition.Parameter)))
            {
                return false;
            }
        }

        // Only a trigger starts a state over from anywhere: a bool would do so in every frame.
        return way.From.Count == 0 ? isTriggered || way.To != from : way.From.Contains(from);
    }
}
