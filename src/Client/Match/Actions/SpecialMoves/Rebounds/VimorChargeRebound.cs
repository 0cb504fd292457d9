using System.Numerics;
using Sideline;
using ActionMode = Zanra.CharacterState.ActionMode;

namespace Zanra;

/// <summary>
/// A special move: the player crouches under a shot, reaches the farther the longer he waits, and leaps by himself when
/// the miss comes. Nobody contests that ball.
/// </summary>
public class VimorChargeRebound : CharacterBehaviour
{
    private const string JumpClip = "vimor_charge_rebound_jump";

    private static readonly Vector3 s_stretch = new(Rebound.SCALE_VALUE, Rebound.SCALE_Y_VALUE, Rebound.SCALE_VALUE);

    private static readonly ActionClips s_clips = new()
    {
        Items =
        [
            new("vimor_charge_rebound_wait", nameof(ActionMode.Prepare)),
            new(JumpClip, nameof(ActionMode.Start)) { Events = [CharAnimEvents.ballIn] },
        ],
    };

    /// <summary>He crouches in <c>Prepare</c> and leaps in <c>Start</c>. Only his own client keeps this.</summary>
    private ActionMode m_currentActionMode;

    /// <summary>Seconds for which he has crouched.</summary>
    private float m_actionElapsedTime;

    public override ID charBehavID => ID.VimorChargeRebound;

    public override ActionClips clips => s_clips;

    public override bool comesInParts => true;

    /// <summary>Metres of reach that the crouch has earned.</summary>
    private float m_additionalReboundEnableRange
        => MathF.Min(
            m_actionElapsedTime * Define.VIMOR_CHARGE_REBOUND_CHARGE_RANGE_BONUS,
            Define.VIMOR_CHARGE_REBOUND_MAX_CHARGE_RANGE_BONUS);

    /// <summary>When a leap that began now would meet the ball, on the match clock.</summary>
    private float catchTime => GameTime.local + AnimEventTime(JumpClip, CharAnimEvents.ballIn);

    private bool isShotInAir => ball.state.behaviour == BallBehaviour.ID.SHOOT && !ball.isCollidedWithTheGround;

    public override bool CanBehaviour()
        => IsWithinCorrectArea()
            && (GameModeHelper.isTraining || gameManager.state.behaviour == GameBehaviour.ID.Playing)
            && !ownsBall && isShotInAir;

    public override void ProcessSingleBehaviour() => StartVimorChargeRebound(ActionMode.Prepare);

    public override void ProcessMultiBehaviour() => StartVimorChargeRebound(ActionMode.Prepare);

    public override bool CheckSkipStepBackPacket() => true;

    public override void Resolve(CharacterState record)
    {
        if (record is { actionmode: ActionMode.Start, success: true })
        {
            ball.SendOwnBallRequest(charID, TimeOf(record, CharAnimEvents.ballIn), charBehavID);
        }
    }

    public override Vec3? GetRootAnimScale()
    {
        if (m_currentActionMode != ActionMode.Start)
        {
            return null;
        }

        Vector3 scale = animationInventory.CalcScaleValue(
            ball.PredictPosition(catchTime, false), s_stretch, AnimationInventory.ScaleOption.YZ, true);
        return scale with { Y = MathF.Max(scale.Y, Rebound.SCALE_MIN_VALUE) };
    }

    /// <summary>Whether a leap that began now would catch a miss.</summary>
    public bool CheckReboundEnable()
    {
        if (!isShotInAir || ball.state.goalIn || !ReboundTimeCheck())
        {
            return false;
        }

        Vector3 target = ball.PredictPosition(catchTime, false);
        return VectorEx.DistanceYZero(target, position) < Define.MAX_DISTANCE_BETWEEN_BALL_AND_PLAYER
            && target.Y >= Define.MIN_BALL_HEIGHT
            && Vector3.Distance(target, position.YZero())
                <= skill.GetZanraBehaviour<Rebound>()?.GetReboundEnableRange(target, m_additionalReboundEnableRange);
    }

    public override void OnActionFail(CharacterState state)
    {
        DisableInputForSeconds(0.1f);
        StopVimor();
    }

    public override void OnAnimEnd(string animState)
    {
        if (m_currentActionMode == ActionMode.Start)
        {
            m_currentActionMode = ActionMode.Normal;
            StopVimor();
        }
    }

    public override void OnBallStateChanged(BallState ballState)
    {
        if (ballState.behaviour == BallBehaviour.ID.OWNED)
        {
            StopVimor();
        }
    }

    public override void OnGameStateChanged(GameState gameState) => StopVimor();

    protected override void OnFrame()
    {
        if (m_currentActionMode != ActionMode.Prepare || !server)
        {
            return;
        }

        state.yaw = animationInventory.CalcYaw(rim.Position);
        m_actionElapsedTime += Time.Delta;
        if (Try(ID.Pickup))
        {
            return;
        }

        if (m_actionElapsedTime >= Define.VIMOR_CHARGE_REBOUND_CHARGE_READY_TIME && CheckReboundEnable())
        {
            StartVimorChargeRebound(ActionMode.Start);
        }
        else if (ball.isCollidedWithTheGround || m_actionElapsedTime >= Define.VIMOR_CHARGE_REBOUND_REBOUND_WAIT_TIME)
        {
            StopVimor();
        }
    }

    private bool ReboundTimeCheck()
        => !ReplayManager.isReplayingMode
            && catchTime >= ball.state.time + BallAnimation.Find(ball.state.animation)?.ReboundEvent?.time;

    private void StartVimorChargeRebound(ActionMode mode)
    {
        if (!server)
        {
            return;
        }

        if (DebugUI.isOn)
        {
            DebugUI.Text(nameof(VimorChargeRebound), m_additionalReboundEnableRange, false);
        }

        m_currentActionMode = mode;
        m_actionElapsedTime = 0;
        animationInventory.SetCategory(mode.ToString());
        bool leaps = mode == ActionMode.Start;

        // The leap is fitted to where the ball will be, so that is where he turns.
        BeginClip(
            position.YZero(),
            animationInventory.CalcYaw(leaps ? ball.PredictPosition(catchTime, false) : rim.Position));
        state.actionmode = mode;
        state.collision = false;
        state.ServerLastestTime = GameTime.local - CharacterManager.Current.m_fLastShootReceiveTime;
        if (leaps)
        {
            Leap();
        }
        else
        {
            PlaySpecialMove();
        }
    }

    private void Leap()
    {
        state.success = character.m_bIsRebound = true;
        state.rootAnimScale = GetRootAnimScale();
        character.m_fBallInTime = animationInventory.ballInTime;
        character.m_fRealBallInTime = catchTime;
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
        }

        Announce();
    }

    /// <summary>Gives the crouch up. Nothing stops a leap.</summary>
    private void StopVimor()
        => _ = m_currentActionMode != ActionMode.Start && state.behaviour == charBehavID && server && KeepOrRunOn();
}
