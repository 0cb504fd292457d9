using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>What of the player's state goes to the authority, and when.</content>
public sealed partial class Character
{
    /// <summary>Metres within which a destination is where the player stands.</summary>
    private const float SameSpot = 0.1f;

    public void SendCharacterStateIfNeeded(bool forceSend)
    {
        if (GameModeHelper.singlePlay)
        {
            SendCharacterStateForSinglePlay();
            return;
        }

        if (ReplayManager.isReplayingMode || !MaySend || (!forceSend && CheckSyncExceptionAnim(state.charanim)))
        {
            return;
        }

        Stamp(state);
        if (CharacterBehaviourEx.IsMoveAction(state))
        {
            SendMovement(forceSend);
        }
        else if (m_bStateChanged && CheckSendMidTimePacket())
        {
            SendPacket();
            lastSyncTime = PlayedTime;
            m_bStateChanged = false;
        }
    }

    public void SendCharacterStateForSinglePlay()
    {
        if (!server)
        {
            return;
        }

        state.timeStamp = GameTime.local;
        bool isRunning = state.behaviour is ID.CharacterMove or ID.Dribble;
        if (m_bStateChanged && (!isRunning || PlayedTime - lastSyncTime > MIN_SYNC_INTERVAL))
        {
            Messenger.Send(Message.Channel.CHARACTER_CLIENT(charID), state);
            lastSyncTime = PlayedTime;
            m_bStateChanged = false;
        }
    }

    /// <summary>Sends a record at once; the actions that decide a match begin this way.</summary>
    public void SendCharacterStateImmediately(CharacterState record)
    {
        if (!MaySend)
        {
            return;
        }

        Stamp(record);
        if (CharacterBehaviourEx.IsAction(record.behaviour, CharacterState.ActionType.Steal))
        {
            // Until the authority has judged the steal, nothing else may happen.
            isFreeze = true;
        }

        Tell(record, record.behaviour);
    }

    public bool IsValidGameState() => GameState?.behaviour
        is GameBehaviour.ID.AttackReady or GameBehaviour.ID.BallClear or GameBehaviour.ID.GoalIn
        or GameBehaviour.ID.Playing or GameBehaviour.ID.ShotclockViolation;

    /// <summary>The player is moving, or does what may move him at any time.</summary>
    public bool CheckMoveState() => animator.IsMove() || state.behaviour
        is ID.AutoDefstance or ID.Defstance or ID.DefenseSteal or ID.DefstanceEx or ID.Postup or ID.Boxout or ID.Pass
            or ID.Receive;

    /// <summary>A movement may go out: he runs freely and nobody is in his way.</summary>
    public bool CheckMoveCondition()
        => state.behaviour is ID.CharacterMove or ID.Dribble or ID.Postup or ID.Defstance or ID.AutoDefstance
            or ID.Boxout
            && !isStateBak && !m_bZMoveCollide && m_fBoundMoveSpeed >= 0f;

    public bool CheckSendMidTimePacket() => state.behaviour != ID.Stuck;

    /// <summary>Predicts where the player will be in a second: the target that a movement message carries.</summary>
    public void CalcTargetPos()
    {
        bool hasClip = !string.IsNullOrEmpty(state.charanim);
        if (state.behaviour == ID.Stepback || (state.behaviour == ID.Receive && hasClip))
        {
            return;
        }

        Vector3 target =
            positioner.GetPredictedPosition(position, state.velocity.OrZero(), state.targetVelocity.OrZero(), 1f);
        state.targetPosition = target;
        if (server)
        {
            m_vDest = target;
            if (!hasClip && HasNewCourse(target))
            {
                SendNewCourse();
            }
        }

        if (CheckPostupDist())
        {
            m_vCurPos = position;
            m_vDest = position;
            state.position = position;
            state.targetPosition = position;
        }
        else if (GameState?.behaviour == GameBehaviour.ID.AttackReady && GameManager.Current.m_bReset
            && Stage.Instance is { } stage)
        {
            m_vDest = stage.ZBoundStage(
                this, target, positioner.IsInsideThreePointLine, positioner.IsOutsideThreePointLine);
            state.targetPosition = m_vDest;
        }
    }

    /// <summary>Whether the player posts up right under the rim, where there is nowhere left to push to.</summary>
    public bool CheckPostupDist()
        => state.behaviour == ID.Postup && VectorEx.DistanceYZero(position, Stage.Current.rim.Position) <= POSTUP_DIST;

    private bool MaySend => server && !GameManager.Current.freezing && !isFreeze && IsValidGameState();

    private void Stamp(CharacterState record)
    {
        record.timeStamp = GameTime.serverTime;
        record.turn = GameManager.Current.state.turn;
        record.packetindex = packetindex;
    }

    private void SendMovement(bool forceSend)
    {
        ID behaviour = state.behaviour;
        if (behaviour == ID.DefenseSteal && !string.IsNullOrEmpty(state.charanim))
        {
            return;
        }

        bool followsInput = behaviour is not (ID.AutoDefstance or ID.Stepback);
        if (m_bStateChanged)
        {
            if (followsInput)
            {
                CalcTargetPos();
            }

            if (CheckMoveCondition() && !IsHeldBack)
            {
                ResetPosition();
                SendPacket();
                lastSyncTime = PlayedTime;
                m_bStateChanged = false;
            }

            return;
        }

        if (PlayedTime - lastSyncTime <= MAX_SYNC_INTERVAL || !CheckMoveState())
        {
            return;
        }

        if (followsInput)
        {
            CalcTargetPos();
        }

        state.forceAnimPlay = false;
        lastSyncTime = PlayedTime;
        if (CheckMoveCondition())
        {
            ResetChangePosition(forceSend);
            SendPacket();
        }
    }

    /// <summary>
    /// Whether the others have heard that he heads somewhere else. Who passes or catches on the run tells no more of his way, but
    /// for being held up, and going on.
    /// </summary>
    private bool HasNewCourse(Vector3 target)
        => (m_fBoundMoveSpeed <= Define.CIRCLE_MOVE_SPEED && Vector3.Distance(target, m_vLastSendTarget) > 1f)
            || (state.behaviour is ID.Pass or ID.Receive && IsHere(target) != IsHere(m_vLastSendTarget));

    private bool IsHere(Vector3 destination) => Vector3.Distance(position, destination) < SameSpot;

    private void SendNewCourse()
    {
        if (state.behaviour is ID.CharacterMove or ID.Pass or ID.Receive)
        {
            RapidSendMovePacket("CalcTargetPos");
        }
        else if (state.behaviour == ID.Dribble)
        {
            RapidSendDribblePacket();
        }
    }

    private void ResetPosition() => BeginLeg(state.behaviour is not (ID.AutoDefstance or ID.Stepback));

    private void ResetChangePosition(bool forceSend)
    {
        if (forceSend || state.behaviour != ID.AutoDefstance)
        {
            BeginLeg(true);
        }
        else if (m_nAutoDefenceTargetID != 0)
        {
            skill.GetZanraBehaviour<AutoDefstance>()?.StartAutoDefstance(m_nAutoDefenceTargetID);
        }
    }

    /// <summary>The movement goes on from here, toward its target or where it has been going.</summary>
    private void BeginLeg(bool towardTarget)
    {
        m_vStart = position;
        m_vCurPos = position;
        if (towardTarget)
        {
            m_vDest = state.targetPosition.OrZero();
        }

        m_vDirection = VectorEx.Normalize(m_vDest - position);
        state.position = position;
        state.ClientDirectionVector = m_vDirection;
        state.ServerStartPos = position;
        state.success = false;
        m_bInter = true;
    }
}
