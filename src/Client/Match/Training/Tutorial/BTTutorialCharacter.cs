using System.Numerics;
using Sideline;
using Sideline.Trees;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>A training partner whom a small tree of his own steers, without any order from a step.</summary>
[StepOrder(MatchStep.Ai)]
public sealed class BTTutorialCharacter : Agent
{
    [SetByCode]
    public Character m_character = null!;

    /// <summary>Read and written by the tree; every action that ends sets it back.</summary>
    public ETutorialCharState m_curTutorialState;

    /// <summary>Where the tree wants him to go.</summary>
    public Vector3 moveTarget;

    private const string TutorialTree = "Zanra_BT_Character_Tutorial";
    private const float AlreadyThere = 1.2f;
    private const float Arrived = 0.4f;

    private AIBehaviourControl m_Behaviorcontrol = null!;
    private ETutorialCharState m_startMoveState;
    private bool isCharactMoving;
    private bool isShooting;
    private bool isDriveining;

    public bool holdsBall => Ball.Current.IsOwner(m_character.charID);

    public Vector3 ballPlace => Ball.Current.position.YZero();

    private ID Action => m_character.state.behaviour;

    public void SetTutorialState(ETutorialCharState value) => m_curTutorialState = value;

    public void SetMoveTarget(Vector3 position) => moveTarget = position;

    public bool CanAction() => m_character.isAI;

    public Status GetCurTutorialState() => Status.Success;

    public Status StartBehaviorTree() => Status.Success;

    public Status OnIdle()
    {
        m_Behaviorcontrol.Stop();
        return Status.Success;
    }

    public Status OnMove()
    {
        if (!isCharactMoving)
        {
            m_startMoveState = m_curTutorialState;
            if (Vector3.Distance(m_character.position, moveTarget) <= AlreadyThere)
            {
                m_curTutorialState = ETutorialCharState.EStay;
                return Status.Success;
            }
        }

        if (m_curTutorialState == m_startMoveState && GoOnMoving())
        {
            return Status.Running;
        }

        isCharactMoving = false;
        return End();
    }

    public Status OnDrivein()
    {
        if (!isDriveining)
        {
            m_Behaviorcontrol.Drivein(true);
            m_character.input.OnRectangleInputChanged(true);
            isDriveining = true;
            return Status.Running;
        }

        if (Action is ID.Drivein or ID.Stuck or ID.Crossover)
        {
            m_character.input.rectangle = true;
            return Status.Running;
        }

        isDriveining = false;
        return End();
    }

    public Status OnShot()
    {
        if (!isShooting)
        {
            m_Behaviorcontrol.Shoot();
            isShooting = true;
            return Status.Running;
        }

        if (Action is ID.TollanDrill or ID.Shoot or ID.JumpShotSide or ID.BackstepJumpShot or ID.JumpShotQuick
            or ID.Floater or ID.Fadeaway or ID.Stuck)
        {
            return Status.Running;
        }

        isShooting = false;
        return End();
    }

    public Status OnPass() => Decline();

    public Status OnPickup() => Decline();

    protected override void OnCreated()
    {
        m_character = Get<Character>()!;
        m_Behaviorcontrol = m_character.aiBehaviourControl;
        Workspace = AITrees.Read;
        LoadTree(TutorialTree);
    }

    protected override void OnFrame() => Tick();

    private Status End()
    {
        m_Behaviorcontrol.Stop();
        m_curTutorialState = ETutorialCharState.EStay;
        return Status.Success;
    }

    private Status Decline()
    {
        m_curTutorialState = ETutorialCharState.EStay;
        return Status.Invalid;
    }

    /// <summary>Whether he is still on his way. Who has run past his target is sent back.</summary>
    private bool GoOnMoving()
    {
        if (GameManager.Current.state.behaviour == GameBehaviour.ID.GoalIn || IsThere())
        {
            return isCharactMoving = false;
        }

        if (!isCharactMoving)
        {
            moveTarget = Stage.Current.ZBoundStage(m_character, moveTarget, false, false);
            isCharactMoving = !IsThere();
            if (isCharactMoving)
            {
                m_Behaviorcontrol.MoveTarget(moveTarget.YZero());
            }
        }
        else if (Vector3.Dot(moveTarget - m_character.position, m_character.state.velocity.OrZero()) < 0)
        {
            m_Behaviorcontrol.MoveTarget(moveTarget.YZero());
        }

        return isCharactMoving;
    }

    private bool IsThere() => VectorEx.DistanceYZero(m_character.position, moveTarget) <= Arrived;
}
