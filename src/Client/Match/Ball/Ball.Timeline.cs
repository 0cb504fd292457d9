using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>The records in force, before and to come.</content>
public sealed partial class Ball
{
    /// <summary>What is still to come, in the order of its times.</summary>
    public readonly List<BallState> nextStates = [];

    private BallState? _state;
    private BallState? _prevState;

    /// <summary>The last record that this client has queued by itself, before the authority has said so.</summary>
    private BallState? _foreseen;

    /// <summary>What holds now. A ball that nobody has told anything lies free where it is.</summary>
    public BallState state
    {
        get => _state ??= LyingFree();
        set => _state = value;
    }

    /// <summary>What held before; none until the first change.</summary>
    public BallState? prevState
    {
        get => _state is null ? _prevState ??= LyingFree() : _prevState;
        set => _prevState = value;
    }

    public BallState? nextState => nextStates.Count > 0 ? nextStates[0] : null;

    /// <summary>Has a record come next at its time; whatever was to come then or later is forgotten.</summary>
    public void InsertBallState(BallState pkt)
    {
        nextStates.RemoveAll(next => next.time >= pkt.time);
        nextStates.Add(pkt);
    }

    /// <summary>Makes a record all that is to come.</summary>
    public void InsertNextBallState(BallState pkt)
    {
        nextStates.Clear();
        nextStates.Add(pkt);
        _foreseen = pkt;
    }

    /// <summary>Forgets the shots that a character was to make, because the authority refused them.</summary>
    public void CleanNextShootState(uint charID)
        => nextStates.RemoveAll(next => next.charID == charID && controls[next.behaviour] is ShootBallControl);

    /// <summary>Has the current control begin anew.</summary>
    public void RefreshBall()
    {
        curControl.Enabled = false;
        curControl.Enabled = true;
    }

    /// <summary>
    /// Gives the ball back to its last holder after the authority has refused a pass that was foreseen here. What it has
    /// told of the ball itself stands: it may have refused somebody else's steal, or the passer's second press.
    /// </summary>
    public void OnActionFailed()
    {
        if (_foreseen is not { behaviour: BallBehaviour.ID.PASS } pass || (state != pass && nextState != pass))
        {
            return;
        }

        if (Find(BallBehaviour.ID.OWNED) is { } held)
        {
            ApplyNow(held.DeepClone());
        }
    }

    /// <summary>Forgets past and future before a highlight is played.</summary>
    public void SetupForHightLights()
    {
        prevState = null;
        nextStates.Clear();
    }

    /// <summary>Puts a record into force now, past the queue.</summary>
    public void ManualUpdate(BallState ballState)
    {
        Character? lastCharacter = Character.GetByID(state.charID);
        prevState = state.DeepClone();
        state = ballState.DeepClone();
        curControl.Enabled = false;
        SwitchControl(ballState.behaviour);
        if (owner is { } newOwner && newOwner != lastCharacter)
        {
            FlashEffect();
            newOwner.FlashEffect(OwnerFlash);
        }

        CharacterManager.Current.OnBallStateChanged(ballState);
        CameraManager.Instance?.OnBallStateChanged(ballState);
        UIInMatchIndicator.Instance?.OnBallStateChanged(ballState);
        ballEffectController?.OnBallStateChanged(ballState);
        GameManager.Current.cheerLeaderManager?.OnBallStateChanged(ballState);
        m_ballTrail?.OnBallStateChanged(ballState);
    }

    /// <summary>Has the host of a single-play match put the ball somewhere, free.</summary>
    public static void Reset(Vector3 pos)
    {
        GameManager? match = GameManager.Instance;
        if (match != null && match.Object.ActiveInScene)
        {
            Current.Object.MoveUnder(match.Object, keepPlace: true);
        }

        HostController.Instance!.host!.ResetBallPosition(pos, GameTime.local);
    }

    /// <summary>Moves a ball that begins in the middle of a record, for a replay.</summary>
    public void ManualUpdateControl(float deltaTime)
    {
        if (curControl.Enabled)
        {
            curControl.ManualUpdate(deltaTime);
        }
    }

    /// <summary>Puts every record into force whose time has come, one after the other.</summary>
    internal void ApplyDueStates()
    {
        while (nextStates.Count > 0 && nextStates[0].time <= GameTime.local)
        {
            Character? lastOwner = owner;
            BallState next = nextStates[0];
            nextStates.RemoveAt(0);
            prevState = state;
            state = next;
            curControl.Enabled = false;
            next.time = GameTime.local;
            SwitchControl(next.behaviour);
            if (owner is { } newOwner && newOwner != lastOwner)
            {
                Welcome(newOwner);
            }

            if (next.animation.Contains("chipout", StringComparison.Ordinal))
            {
                Character.GetByID(next.charID)?.FlashEffect(OwnerFlash);
            }

            EnableMeshRenderer(true);
            TellEverybody(next);
        }
    }

    private void Welcome(Character newOwner)
    {
        FlashEffect();
        newOwner.FlashEffect(OwnerFlash);
        CameraManager.Instance?.autoCam.OrNull()?.SetTarget(newOwner.Transform);
    }

    private void TellEverybody(BallState applied)
    {
        GameManager match = GameManager.Current;
        CharacterManager.Current.OnBallStateChanged(applied);
        CameraManager.Instance?.OnBallStateChanged(applied);
        ReplayManager.Instance?.OnBallStateChanged(applied);
        UIInMatchIndicator.Instance?.OnBallStateChanged(applied);
        countingMachine.OnBallStateChanged(applied);
        ballEffectController?.OnBallStateChanged(applied);
        match.analyzer.OnBallStateChanged(applied);
        match.cheerLeaderManager?.OnBallStateChanged(applied);
        match.ui.OrNull()?.plays.skillName?.OnBallStateChanged(applied);
        m_ballTrail?.OnBallStateChanged(applied);
        PlayNicePassEffect();
        stateChangedDelegate?.Invoke(applied);
    }

    private BallState LyingFree() => new()
    {
        behaviour = BallBehaviour.ID.PHYSICS,
        position = position,
        velocity = Vector3.Zero,
    };
}
