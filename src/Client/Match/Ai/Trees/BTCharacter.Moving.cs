using System.Numerics;
using Sideline;
using Sideline.Trees;

namespace Zanra;

/// <content>Going somewhere. A move belongs to the situation in which it began, and ends with it.</content>
public sealed partial class BTCharacter
{
    /// <summary>For a place this near, in metres, most moves don't set out.</summary>
    private const float NearEnough = 1.2f;

    private const float Arrived = 0.4f;

    /// <summary>How far from the ring a ball is carried to clear it, in metres.</summary>
    private const float ClearDistance = 8.5f;

    private bool isCharactMoving;
    private ECharacterState m_startMoveState;
    private Vector3 moveTarget;

    /// <summary>Where the player was when it was last asked whether he gets on.</summary>
    private Vector3 movePrePos;

    private enum Goal
    {
        Aside,
        UnderRim,
        Arc,
        LayupArea,
        MiddleArea,
    }

    /// <summary>A place for the role that the player has in his team, which need not be his position.</summary>
    public static Vector3 GetSutableVirtualPosition(Character character)
        => AIControlUtil.PlaceFor(character.virtualGamePosition, Character.GamePosition.C);

    /// <summary>Goes to a point. It fails when he is within a metre of it already.</summary>
    public Status CharacterMove(Vector3 destination)
    {
        if (!isCharactMoving)
        {
            m_startMoveState = m_curState;
            if (Vector3.Distance(position, destination.YZero()) < 1)
            {
                return Status.Failure;
            }

            moveTarget = destination;
        }

        return Walk();
    }

    public Status MoveAlong3PtrLine() => MoveTo(Goal.Aside, NearEnough);

    public Status MoveAside() => MoveTo(Goal.Aside, 0.5f);

    public Status MoveAwayInvalidUnderRim() => MoveTo(Goal.UnderRim, float.NegativeInfinity);

    public Status MoveTo3PtValidArea() => MoveTo(Goal.Arc, NearEnough);

    public Status MoveToLayupArea() => MoveTo(Goal.LayupArea, NearEnough);

    public Status MoveToMiddleArea() => MoveTo(Goal.MiddleArea, NearEnough);

    /// <summary>One frame's steering back to where the next attack begins.</summary>
    public Status Stroll()
    {
        m_Behaviorcontrol.MoveDir(AIControlUtil.Stroll(m_character));
        return Status.Success;
    }

    /// <summary>Always fails.</summary>
    public Status OccupyPosition() => Status.Failure;

    /// <summary>Succeeds at once: trees wait with their own node.</summary>
    public Status StandDuration(float duration) => Status.Success;

    /// <summary>Carries the ball straight out from the ring.</summary>
    public Status BallClear()
    {
        if (!isCharactMoving)
        {
            moveTarget = Bounded(ClearPoint());
            m_startMoveState = m_curState;
        }

        return Walk() == Status.Running ? Watch(ref isCharactMoving, holdsBall) : Status.Success;
    }

    private static float RandomTurn()
    {
        float degrees = Chance.Play.Range(10f, 30f);
        return Chance.Play.Range(0, 2) == 1 ? -degrees : degrees;
    }

    private static Vector3 InsideSpot(float farthest)
        => Approach.Straight(
            AIControlUtil.Rim, AIControlUtil.ShotMap(CourtMapInfo.Inside).GetSuitablePosition(), farthest);

    private Status MoveTo(Goal goal, float nearEnough)
    {
        if (HandleSpecificSituation())
        {
            return Status.Running;
        }

        if (!isCharactMoving)
        {
            m_startMoveState = m_curState;
            moveTarget = goal switch
            {
                Goal.Aside => GetAsidePosition(m_character).YZero(),
                Goal.UnderRim => InsideSpot(underRim),
                Goal.Arc => m_curState == ECharacterState.E_BallClear ? ClearPoint() : AIControlUtil.Get3PointArea(),
                Goal.LayupArea => InsideSpot(rimMinMiddle),
                _ => AIControlUtil.ShotMap(CourtMapInfo.Middle).GetSuitablePosition(),
            };
            if (Vector3.Distance(position, moveTarget) <= nearEnough)
            {
                return Status.Failure;
            }
        }

        return Walk();
    }

    private Status Walk() => Watch(ref isCharactMoving, m_startMoveState == m_curState && CharacterMove());

    /// <summary>
    /// One step toward <see cref="moveTarget"/>. False when the move is over, and the actuator has stopped.
    /// </summary>
    private bool CharacterMove()
    {
        bool isOver = game.behaviour == GameBehaviour.ID.GoalIn || PassProcess() || TimeOverShoot() || HasArrived();
        if (!isOver && !isCharactMoving)
        {
            moveTarget = Bounded(moveTarget);
            isOver = HasArrived();
        }

        if (!isOver
            && (!isCharactMoving
                || Vector3.Dot((moveTarget - position).YZero(), m_character.state.velocity ?? Vector3.Zero) < 0))
        {
            m_Behaviorcontrol.MoveTarget(moveTarget.YZero());
            movePrePos = position;
            return isCharactMoving = true;
        }

        return Watch(ref isCharactMoving, !isOver && !IsMovingStuck()) == Status.Running;
    }

    private bool HasArrived() => VectorEx.DistanceYZero(position, moveTarget) <= Arrived;

    private bool IsMovingStuck()
    {
        if (IsSomebodyAhead((moveTarget - position).YZero(), 1) || position == movePrePos)
        {
            return true;
        }

        movePrePos = position;
        return false;
    }

    private bool IsSomebodyAhead(Vector3 way, float metres)
    {
        foreach (Character other in Character.GetAll())
        {
            Vector3 offset = (other.position - position).YZero();
            if (other != m_character && offset.Length() <= metres
                && AIControlUtil.Angle(offset, way) <= AIControlUtil.FrontAngle)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>
    /// A point ten to thirty degrees round the ring from a player; at the court's edge, a step in or out.
    /// </summary>
    private Vector3 GetAsidePosition(Character character)
    {
        Vector3 aside = Bounded(GetRandomPosition(character.position));
        if (VectorEx.DistanceYZero(aside, character.position) > 0.8f)
        {
            return aside;
        }

        Vector3 inward = AIControlUtil.ToRim(character);
        bool isInside = AIControlUtil.GetRimCharacterDistance(character) < rimThreeLineDistance;
        return Bounded(character.position.YZero() + (isInside ? -inward : inward));
    }

    /// <summary>Turns a point round the ring: the other way when the drawn one leads off the court.</summary>
    private Vector3 GetRandomPosition(Vector3 position)
    {
        Vector3 rim = AIControlUtil.Rim;
        float degrees = RandomTurn();
        Vector3 turned = VectorEx.LocalToWorldPoint(rim, degrees, position.YZero() - rim);
        return Vector3.Distance(Bounded(turned), turned) < 1e-5f
            ? turned
            : VectorEx.LocalToWorldPoint(rim, -degrees, position.YZero() - rim);
    }

    private Vector3 ClearPoint() => AIControlUtil.Rim - (AIControlUtil.ToRim(m_character) * ClearDistance);

    private Vector3 Bounded(Vector3 point) => Stage.Current.ZBoundStage(m_character, point, false, false);
}
