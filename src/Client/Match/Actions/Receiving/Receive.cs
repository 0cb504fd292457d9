using System.Collections;
using System.Numerics;
using Sideline;
using PassType = Zanra.BallBehaviour.PassType;

namespace Zanra;

/// <summary>
/// Catching a pass: from the moment it is on its way until the ball is in the hands and the next action has taken over.
/// The catch is timed so that hands and ball meet. Buttons pressed meanwhile begin what follows.
/// </summary>
public sealed partial class Receive : CharacterBehaviour
{
    public const float SHORT_RECEIVE_DIST = 3;
    public const float ANGLE_DEFAULT = 40;
    public const float ANGLE_BACK_RECEIVE = 120;

    private const string OverheadClip = "receive_overhead";

    /// <summary>From this speed on the ball is caught on the run.</summary>
    private const float RunningSpeed = 1;

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballIn],
        Items = [new(OverheadClip, Define.OverheadReceiveCategory)],
        ByName =
        [
            "receive_chest", "receive_fast", "receive_high", "receiverun_fast", "receiverun_chest", "receiverun_back",
            "receiverun_left", "receiverun_right",
        ],
    };

    public Mode mode = Mode.Waiting;

    /// <summary>The clip of the catch in a network match.</summary>
    public string m_StrReceiveAnim = "";

    /// <summary>The ball is caught on the run.</summary>
    public bool m_bIsMoveReceive;

    public PassType m_selectedPassType;

    /// <summary>How far to the right the ball is, in degrees.</summary>
    public float fBallYaw;

    public float m_fReceiveAnimStartTime;

    /// <summary>When the hands take the ball, on the match clock.</summary>
    public float m_fRealBallInTime;

    /// <summary>The catcher has jumped, or is back on the floor.</summary>
    public bool isJumping = true;
    public bool isLand;

    public float startTime;
    public float elapsedTime;
    public float m_inputWaitingTime;

    /// <summary>The buttons that were pressed during the catch.</summary>
    public bool crossPressed;
    public bool trianglePressed;
    public bool transferReceiveAndRun;

    public CharacterAnimation.Event? selectedEvent;
    public Vector3 passStartPosition;
    public bool hasNonstopPass;
    public float nonstopPassBallOutTime;
    public Routine? nonstopPassCoroutine;

    public enum Mode
    {
        None = 0,

        /// <summary>The ball is on its way.</summary>
        Waiting = 1,

        /// <summary>The hands go to the ball.</summary>
        Received = 2,

        /// <summary>The clip has ended; a late ball still counts.</summary>
        InputWaiting = 3,
        ReceiveEnd = 4,
    }

    public override ID charBehavID => ID.Receive;

    public override ActionClips clips => s_clips;

    protected override bool endsInDribble => GameModeHelper.isTraining;

    protected override bool outlastsClip => true;

    protected override ReadOnlySpan<ID> specialMoves => [ID.VimorRageShot, ID.VimorBBoom];

    public override bool Initialize()
    {
        hasNonstopPass = skill.GetZanraBehaviour(ID.NonstopPass) != null;
        if (hasNonstopPass)
        {
            nonstopPassBallOutTime = AnimEventTime("pass_nonstop_center", CharAnimEvents.ballOut);
        }

        return base.Initialize();
    }

    public override bool CanBehaviour()
    {
        if (!GameModeHelper.singlePlay)
        {
            CheckMoveReceive();
        }

        m_bIsMoveReceive &= !(ball.state.passType == PassType.OVERHEAD && ball.state.isLongPass);
        return true;
    }

    public override bool CheckSkipMovePacket(ref MovePacket packet)
    {
        if (packet.behaviour == ID.Receive || ball.state.behaviour != BallBehaviour.ID.PASS)
        {
            return false;
        }

        if (packet.behaviour != ID.CharacterMove)
        {
            return true;
        }

        packet.behaviour = state.behaviour;
        return false;
    }

    public override void OnAnimSound(string evt)
    {
        if (evt == "Jump")
        {
            isJumping = true;
        }
        else if (evt == CharAnimEvents.land)
        {
            isJumping = false;
            isLand = true;
        }
    }

    public override void OnCrossInputChanged(bool _passInput)
    {
        base.OnCrossInputChanged(_passInput);
        crossPressed |= _passInput;
    }

    public override void OnTriangleInputChanged(bool _postupInput) => trianglePressed |= _postupInput;

    public override void OnRectangleInputChanged(bool _dribbleInput)
        => transferReceiveAndRun |= _dribbleInput && server && skill.GetZanraBehaviour(ID.ReceiveAndRun) != null;

    protected override void OnFrame()
    {
        if (server && (CheckSteal(character) || TrySpecialMove()))
        {
            return;
        }

        if (!GameModeHelper.singlePlay)
        {
            AdvanceMode();
        }
    }

    protected override void OnDisabled()
    {
        isJumping = false;
        isLand = false;
        selectedEvent = null;
        elapsedTime = 0;
        mode = Mode.None;
    }

    /// <summary>What every step of the catch writes.</summary>
    private void BeginStep(Vector3 place, float yaw, string clip)
    {
        BeginState(place, yaw);
        ShowClip(clip);
        state.forceAnimPlay = false;
    }

    /// <summary>Who catches on the run goes on running; no clip of his own moves him.</summary>
    private void BeginRunning(Vector3 place, float yaw)
    {
        BeginStep(place, yaw, "Move");
        state.charanim = "";
    }

    private void Stand()
    {
        state.velocity = Vector3.Zero;
        state.targetVelocity = Vector3.Zero;
    }

    private float YawToBall() => VectorEx.Yaw((ball.position - position).YZero());

    private static bool IsOverhead(string? clip) => clip is OverheadClip or "receive_overhead_trap";
}
