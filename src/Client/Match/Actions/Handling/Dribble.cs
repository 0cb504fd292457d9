using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Running with the ball. It begins anew with every change of the stick, keeps the ball in the hand that is farther
/// from the rim, and turns the buttons into the next action.
/// </summary>
public sealed partial class Dribble : CharacterBehaviour
{
    private const string CoupleRunClip = "couple_run";

    private static readonly ActionClips s_clips = new()
    {
        ByName = [RightHandClip, LeftHandClip, ToLeftClip, ToRightClip, CoupleRunClip],
    };

    public Cheat cheat;

    /// <summary>The owner has dribbled since he took the ball.</summary>
    public bool dribbled => character.Known.HasDribbled;

    /// <summary>The hand to take where both are equally far from the rim: the right one.</summary>
    public bool rhand = true;

    /// <summary>For testing: what the shoot button is to start.</summary>
    public enum Cheat
    {
        None = 0,
        Shoot = 1,
        Layup = 2,
        Dunk = 3,
    }

    public override ID charBehavID => ID.Dribble;

    public override ActionClips clips => s_clips;

    protected override bool outlastsClip => true;

    public override string? animatorStateName
        => character.IsBuffActive(CharacterBuff.ID.CoupleRun) ? CoupleRunClip : null;

    public override bool Initialize()
    {
        if (skill.GetZanraBehaviour(ID.CoupleRun) != null)
        {
            Buff buffs = character.buffSystem;
            buffs.onApplied -= OnBuffActivated;
            buffs.onApplied += OnBuffActivated;
            buffs.onRemoved -= OnBuffActivated;
            buffs.onRemoved += OnBuffActivated;
        }

        return base.Initialize();
    }

    public override bool CanBehaviour()
    {
        if (state.behaviour == ID.DribbleCollision && IsClipPlaying())
        {
            return false;
        }

        bool isHeldByClip = !GameModeHelper.singlePlay
            && (state.behaviour is ID.Drivein or ID.Crossover
                || state.motionstate is "receive_overhead" or "receive_overhead_trap");
        if (!isHeldByClip)
        {
            return true;
        }

        bool hasArrived = character.m_vDirection == Vector3.Zero
            && Vector3.Distance(Transform.Position, character.m_vDest) < Define.MOVE_STOP_SCOPE;
        return hasArrived || !IsClipPlaying();
    }

    public override void ProcessSingleBehaviour()
    {
        rhand = true;
        BeginDribble(SelectAnimation());
        NotifyStateChanged(false);
    }

    public override void ProcessMultiBehaviour() => StartDribble(rhand, false);

    public void StartDribble(bool isNotify) => StartDribble(rhand, isNotify);

    /// <summary>Begins to dribble where a match server decides.</summary>
    /// <param name="rhand">The hand to take where both are equally far from the rim.</param>
    /// <param name="isNotify">Apply it here only, without sending it.</param>
    public void StartDribble(bool rhand, bool isNotify)
    {
        character.m_bZMoveCollide = false;
        this.rhand = rhand;
        bool choosesHand = character.m_bDribbleSet;
        character.m_bDribbleSet = false;
        BeginDribble(choosesHand ? GetDribbleAnim() : SelectAnimation());

        Vector3 velocity = state.targetVelocity.OrZero();
        state.velocity = velocity;
        state.success = false;
        state.packetindex = character.packetindex;
        state.targetPosition = positioner.GetPredictedPosition(position.YZero(), velocity, velocity, 1f);
        if (gameManager.state.behaviour == GameBehaviour.ID.AttackReady && gameManager.m_bReset
            && Stage.Instance is { } court)
        {
            state.targetPosition = court.ZBoundStage(
                character, state.targetPosition, positioner.IsInsideThreePointLine, positioner.IsOutsideThreePointLine);
        }

        SetDribbleMove();
        if (character.lastBehav != ID.Dribble)
        {
            // The others must know that he has dribbled, however soon he does something else.
            character.m_fRapidSendMoveTime = 0;
        }

        character.RapidSendDribblePacket();
        NotifyStateChanged(isNotify);
    }

    public override void OnMoveInputChanged(Vector3 _moveInput) => ProcessBehaviour();

    public override void OnAnimEnd(string animState) => CheckEndChangeHand();

    // What a dribbler runs into is settled while he is moved.
    public override void OnCharacterCollision(Character other)
    {
    }

    /// <summary>A defender in his stance who stands in the way, a little to the side, stops the dribbler.</summary>
    public override void OnPredictCharacterCollision(Character other)
    {
        if (server && PredictCharacterCollision(other))
        {
            character.input.move = Vector3.Zero;
        }
    }

    public void OnBuffActivated(CharacterBuff.ID id)
    {
        if (id == CharacterBuff.ID.CoupleRun && state.behaviour == ID.Dribble)
        {
            ProcessBehaviour();
        }
    }

    public bool PredictCharacterCollision(Character other)
    {
        if (!character.input.isMoving || other.team == character.team || other.state.behaviour != ID.Defstance)
        {
            return false;
        }

        Vector3 toOther = (other.position - position).YZero();
        float reach = (4 * other.radius * other.radius) + (character.radius * character.radius) + 0.2f;
        return toOther.LengthSquared() < reach
            && VectorEx.Angle2(moveInput, toOther) is > 45 and < 85
            && Vector3.Dot(moveInput, other.Transform.Forward) < 0;
    }

    /// <summary>The dribbler runs into an opponent.</summary>
    public bool CharacterCollision(Character other)
    {
        Vector3 toOther = (other.position - position).YZero();
        return character.input.isMoving && other.team != character.team
            && toOther.Length() < character.radius + other.radius
            && VectorEx.Angle2(moveInput, toOther) < 85;
    }

    private bool IsClipPlaying() => character.IsClipPlaying(state.motionstate, character.m_fStartAniTime);

    private float SteeredYaw() => character.input.isMoving ? VectorEx.Yaw(moveInput) : state.yaw;

    private void BeginDribble(string animation)
    {
        BeginState(position.YZero(), SteeredYaw());
        state.targetVelocity = moveInput * stat.GetMovementSpeed();
        state.motionstate = animatorStateName ?? animation;
        state.charanim = "";
        state.collision = true;
    }

    /// <summary>Lays the way from here to the state's target.</summary>
    private void SetDribbleMove()
    {
        Vector3 here = Transform.Position.YZero();
        state.ClientDirectionVector = character.m_vDirection;
        state.ServerStartPos = here;
        state.success = false;
        character.m_vStart = here;
        character.m_vDirection = VectorEx.Normalize(state.targetPosition.OrZero() - here);
        if (character.m_vDirection == Vector3.Zero)
        {
            state.targetPosition = here;
            character.CollideStop(here);
        }

        state.position = here;
        character.m_vDest = state.targetPosition.OrZero();
        character.m_vCurPos = here;
        character.m_bInter = true;
    }
}
