/*
 * Moves the ball along a pass. On enabling, the IDs in the shared state are resolved to receiver,
 * intercepter and recording, a mode is chosen from the reserved behaviour, and the characters
 * concerned are sent into their catching actions. Each frame then turns the local game time into
 * progress from 0 to 1 and asks PassPath for place and rotation. Network matches take the flight's
 * end and length from the mode, while single play aims at the receiver over the recording's own
 * length. What the passer had carried the ball is added on top and fades out on the way; disabling
 * forgets mode and references.
 */
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The ball flies from a passer to a receiver, or to the defender who intercepts it: along a recorded pass that is
/// turned and stretched to begin and end in their real hands.
/// </summary>
public sealed class PassBallControl : BallBehaviour
{
    /// <summary>
    /// A ball farther from the flight's beginning than this, in metres, was not in the passer's hands.
    /// </summary>
    private const float LongestCarry = 3;

    /// <summary>
    /// Decides end and length of the flight in a network match only; single play aims at the
    /// receiver whatever stands here.
    /// </summary>
    public Mode mode;
    public Character? receiver;
    public Character? intercepter;
    public BallAnimation? anim;

    /// <summary>How far a running passer has carried the ball from where the record has the flight begin.</summary>
    private Vector3 _carried;

    /// <summary>What ends the flight in a network match.</summary>
    public enum Mode
    {
        /// <summary>
        /// Stands between passes, and in single play when nobody intercepts; GetEndPositionByMode
        /// answers it with the origin.
        /// </summary>
        None = 0,
        Receive = 1,
        Intercept = 2,
        InterceptCatch = 3,
        VimorInterceptCatch = 4,
    }

    public override ID ballBehavID => ID.PASS;

    /// <summary>Looks up whom the pass concerns, or forgets them.</summary>
    public void Initialize(bool value)
    {
        // The IDs come from the shared state, so it must already describe the new pass when this
        // runs.
        receiver = value ? Character.GetByID(state.passReceiver) : null;
        intercepter = value ? Character.GetByID(state.passintercepter) : null;
        anim = value ? BallAnimation.Find(state.animation) : null;
    }

    public void InitializeForReceive()
    {
        mode = Mode.Receive;
        if (receiver is { } catcher)
        {
            // The flight starts where the ball is now, so the carried way that OnEnabled measures
            // afterwards comes out as zero.
            state.position = Transform.Position;
            catcher.skill.ProcessZanraTransition(CharacterBehaviour.ID.Receive, false);
        }
    }

    public void InitializeForIntercept() => StartInterception(Mode.Intercept, CharacterBehaviour.ID.Intercept);

    public void InitializeInterceptCatch()
        => StartInterception(Mode.InterceptCatch, CharacterBehaviour.ID.InterceptCatch);

    public void InitializeForVimorInterceptCatch()
    {
        mode = Mode.VimorInterceptCatch;
        TakeThrowingHand();
        // Mode and start are set in any case, but no transition starts in a replay or when the
        // thrower is himself the intercepter.
        if (intercepter is { } catcher && state.charID != catcher.charID && !ReplayManager.isReplayingMode)
        {
            catcher.pendingBehaviourInTime.behaviour = CharacterBehaviour.ID.None;
            catcher.pendingBehaviourInTime.duringTime = 0;
            catcher.skill.ProcessZanraTransition(CharacterBehaviour.ID.VimorInterceptCatch, true);
        }
    }

    public override void ManualUpdate(float deltaTime)
    {
        // Checked before the mode is looked at, so even an intercepted pass needs its receiver and
        // a recording to be moved.
        if (receiver == null || anim == null)
        {
            HostController.Instance?.host?.ResetBallPosition(state.time);
            return;
        }

        if (!GameModeHelper.singlePlay)
        {
            // The overload with a rotation leaves out the carried way, so it is added here, with
            // the same length for both progresses.
            Transform.Position = GetPosition(state, GameTime.local, out Quaternion turned)
                + CarriedAt(state, Progress(state, GameTime.local, FlightLength(anim, state)));
            Transform.Rotation = turned;
            return;
        }

        // An alley-oop ends where the receiver's dunk takes the ball, any other pass at his catch
        // point.
        Vector3 end = state.passType == PassType.ALLEYOOP
            ? receiver.skill.GetZanraBehaviour<AlleyoopDunk>()?.GetBallInPosition() ?? Vector3.Zero
            : CatchPoint(receiver, state);
        float progress = Progress(state, GameTime.local, anim.duration);
        PassPath path = new(anim, state.position ?? Vector3.Zero, end);
        Transform.Position = path.GetPosition(progress, onArc: true, isLifted: true) + CarriedAt(state, progress);
        Transform.Rotation = path.GetRotation(progress);
    }

    /// <inheritdoc/>
    public override Vector3 GetPosition(BallState state, float time)
    {
        Vector3 start = state.position ?? Vector3.Zero;
        if (anim == null)
        {
            return GameModeHelper.singlePlay ? start : Vector3.Zero;
        }

        if (!GameModeHelper.singlePlay)
        {
            return GetPosition(state, time, out _) + CarriedAt(state, Progress(state, time, FlightLength(anim, state)));
        }

        float progress = Progress(state, time, anim.duration);
        // The receiver is looked up from the given state, not taken from the field, so another
        // pass than the current one can be asked about; the recording is still that of the field.
        return Character.GetByID(state.passReceiver) is { } catcher
            ? new PassPath(anim, start, CatchPoint(catcher, state))
                .GetPosition(progress, onArc: true, isLifted: false) + CarriedAt(state, progress)
            : start;
    }

    /// <summary>
    /// What is left of the way that the passer has carried the ball. Of a pass that is still to come, nobody knows it.
    /// </summary>
    private Vector3 CarriedAt(BallState flight, float progress)
        => flight == state ? _carried * (1 - progress) : Vector3.Zero;

    /// <summary>Place and rotation in a network match, where the authority chose the flight's end and length.</summary>
    public Vector3 GetPosition(BallState state, float time, out Quaternion rotation)
    {
        if (anim == null)
        {
            rotation = Quaternion.Identity;
            return Vector3.Zero;
        }

        float progress = Progress(state, time, FlightLength(anim, state));
        PassPath path = new(anim, state.position ?? Vector3.Zero, GetEndPositionByMode(mode, state));
        rotation = path.GetRotation(progress);
        return path.GetPosition(progress, onArc: false, isLifted: true);
    }

    /// <summary>Whose hands the flight ends in, in a network match.</summary>
    public Vector3 GetEndPositionByMode(Mode mode, BallState state) => mode switch
    {
        Mode.Receive when receiver is { } catcher
            => BallBehaviour.state.charBehaviour is CharacterBehaviour.ID.ShotBlock or CharacterBehaviour.ID.SideBlock
                ? CatchPoint(catcher, state)
                : catcher.rHand.Position,
        Mode.Intercept => InterceptPoint<Intercept>(),
        Mode.InterceptCatch => InterceptPoint<InterceptCatch>(),
        Mode.VimorInterceptCatch
            => intercepter?.skill.GetZanraBehaviour<VimorInterceptCatch>()?.GetBallInPosition() ?? Vector3.Zero,
        _ => Vector3.Zero,
    };

    protected override void OnFrame() => ManualUpdate(Time.Delta);

    protected override void OnEnabled()
    {
        // Must come first: choosing the mode below already uses the receiver and the intercepter.
        Initialize(true);
        Character? passer = Character.GetByID(state.charID);
        if (passer != null)
        {
            ball.SetLastPass(passer);
            FillGauge(passer);
        }

        if (!GameModeHelper.singlePlay)
        {
            InitializeMode();
        }
        else if (receiver == null || anim == null)
        {
            HostController.Instance?.host?.ResetBallPosition(state.time);
            return;
        }
        else
        {
            // In single play the receiver starts to catch even if an interception follows; only
            // the alley-oop leaves him out of the Receive action.
            if (state.passType != PassType.ALLEYOOP)
            {
                receiver.skill.ProcessZanraTransition(CharacterBehaviour.ID.Receive, false);
            }

            InitializeInterception();
        }

        // Measured after the mode is set up, because that can move the start position. With the
        // ball at x = 4 and a start at x = 3.4 the carried way is 0.6 m, of which 0.3 m is left at
        // half the flight. Without a start position it is zero.
        Vector3 carried = Transform.Position - (state.position ?? Transform.Position);
        // A ball 3 m away or more starts at the flight's beginning at once instead of having the
        // gap blended out.
        _carried = carried.Length() < LongestCarry ? carried : Vector3.Zero;

        bool isBlocked = state.charBehaviour is CharacterBehaviour.ID.BlockAndPass or CharacterBehaviour.ID.ShotBlock;
        Sound.Play(isBlocked ? "block" : "throwing", ball.audioSource);
        TrainingEvents.Tell(BasicTrainingBehaviour.BasicTrainingEvents.OnPass, TutorialBehaviour.TutorialEvent.OnPass);
    }

    protected override void OnDisabled()
    {
        mode = Mode.None;
        Initialize(false);
    }

    private static Vector3 CatchPoint(Character catcher, BallState state)
        => catcher.skill.GetZanraBehaviour<Receive>()?.GetBallInPosition(state.passType, state.IsLongPass())
            ?? catcher.Transform.Position;

    /// <summary>
    /// A flight begun at 10 s with a length of 0.8 s stands at 0.25 at 10.2 s. Times before the
    /// start give 0, times past the end give 1, and a length of zero keeps the ball at the start.
    /// </summary>
    private static float Progress(BallState state, float time, float length)
        => length > 0 ? Math.Clamp((time - state.time) / length, 0, 1) : 0;

    private static void FillGauge(Character passer)
    {
        // An observer goes by whom he watches, everyone else by the passer's own flag.
        bool counts = gameManager.m_bMyObserverMode
            ? Viewer.Watches(passer)
            : passer.earnsGauge;
        if (counts)
        {
            passer.skill.vimor?.Restore(Vimor.Action.Pass);
        }
    }

    /// <summary>
    /// An interception plays the whole recording within the state's duration: a recording of 1 s
    /// with a duration of 0.6 s runs through in 0.6 s.
    /// </summary>
    private float FlightLength(BallAnimation flight, BallState state)
        => mode == Mode.Receive ? flight.duration : state.duration;

    private Vector3 InterceptPoint<T>()
        where T : Intercept
        => intercepter?.skill.GetZanraBehaviour<T>()?.GetBallInPosition() ?? Vector3.Zero;

    private void InitializeMode()
    {
        if (state.reservedCharBehaviour == CharacterBehaviour.ID.Receive)
        {
            InitializeForReceive();
        }
        else
        {
            InitializeInterception();
        }
    }

    private void InitializeInterception()
    {
        // Any other reserved behaviour leaves the mode as it was, which is None after the last
        // disabling.
        switch (state.reservedCharBehaviour)
        {
            case CharacterBehaviour.ID.InterceptCatch:
                InitializeInterceptCatch();
                break;
            case CharacterBehaviour.ID.VimorInterceptCatch:
                InitializeForVimorInterceptCatch();
                break;
            case CharacterBehaviour.ID.Intercept:
                InitializeForIntercept();
                break;
        }
    }

    private void StartInterception(Mode newMode, CharacterBehaviour.ID action)
    {
        mode = newMode;
        TakeThrowingHand();
        intercepter?.skill.ProcessZanraTransition(action, false);
    }

    /// <summary>The pass begins where the passer's animation lets go of the ball.</summary>
    private void TakeThrowingHand()
    {
        // Needs both hands of the pass; if either character is unknown, the start position stays
        // as the state gave it.
        if (Character.GetByID(state.charID) is { } passer && receiver is { } catcher)
        {
            state.position = Pass.GetStartPosition(passer, catcher, passer.state.charanim);
        }
    }
}
