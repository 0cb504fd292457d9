using System.Numerics;
using Sideline.Trees;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Marking, stealing and blocking.</content>
public sealed partial class BTCharacter
{
    /// <summary>A marking player takes aim anew after so many seconds.</summary>
    private readonly float moveDuration = 0.7f;

    private Shadow? _shadow;
    private float moveStartTime;
    private bool isReadyBlock;
    private bool isBlock;
    private bool isSteal;
    private bool isDefence;
    private bool isDefDriveinMoving;

    private static bool isBallInPlay => ball.state.behaviour is BallBehaviour.ID.OWNED or BallBehaviour.ID.PASS;

    /// <summary>Where to stand in his man's way for somebody who looks away for so many seconds at a time.</summary>
    public Vector3 PlaceBeforeMan(float looksAway)
        => AIControlUtil.GetMyTarget(m_character) is { } man
            ? (_shadow ??= new Shadow(m_character)).PlaceBefore(man, looksAway)
            : position;

    /// <summary>Goes between his man and the ring. It ends there, or when there is a shot to block.</summary>
    public Status TargetDepence()
    {
        if (Ball.Instance is null || ball.owner?.team == m_character.team || !isBallInPlay
            || AIControlUtil.GetMyTarget(m_character) is not { } attacker)
        {
            return GiveUp();
        }

        return Blockable() || !GoesToMark(attacker) ? Idle() : Status.Running;
    }

    /// <summary>Guards his man in the stance, follows his drives and tries a steal about once a second.</summary>
    public Status Defence()
    {
        if (Blockable())
        {
            return Idle();
        }

        if (!isBallInPlay || game.behaviour == GameBehaviour.ID.GoalIn
            || AIControlUtil.GetMyTarget(m_character) is not { } attacker)
        {
            isDefence = false;
            RunFree();
            return Status.Failure;
        }

        if (FollowsDrive(attacker))
        {
            return Status.Running;
        }

        if (!isDefence)
        {
            if (rimDistance > AIControlUtil.GetRimCharacterDistance(attacker))
            {
                return EndDefence();
            }

            (startTime, duration, isDefence) = (playedTime, 1, true);
            input.rectangle = true;
        }

        if (isSteal)
        {
            isSteal = action is ID.Steal or ID.MoveSteal or ID.Stuck or ID.StealAndCatch;
            return isSteal ? Status.Running : EndDefence();
        }

        if (playedTime - startTime > duration && Stealable() && RandomEx.Percent(40))
        {
            (startTime, duration) = (playedTime, 1);
            m_Behaviorcontrol.Stop();
            return BeginSteal();
        }

        return Watch(ref isDefence, GoesToMark(attacker));
    }

    public Status Steal()
        => isSteal ? WatchWithVimor(ref isSteal, action is ID.Steal or ID.MoveSteal or ID.Stuck)
            : CheckFrontBall(m_character) ? BeginSteal()
            : Status.Failure;

    /// <summary>Turns to the shooter, and jumps a tenth of a second later.</summary>
    public Status Block()
    {
        if (isReadyBlock)
        {
            if (now - startTime >= duration)
            {
                m_Behaviorcontrol.Block();
                (isReadyBlock, isBlock) = (false, true);
            }

            return Status.Running;
        }

        if (isBlock)
        {
            return Watch(ref isBlock, action is ID.SideBlock or ID.ShotBlock or ID.Stuck);
        }

        AIControlUtil.FaceToAttacker(m_character);
        (startTime, duration) = (now, 0.1f);
        return Begin(out isReadyBlock);
    }

    /// <summary>The trees' players mark from 0.7 m farther back than the goals' do.</summary>
    private static Vector3 GetSutableDepencePosition(Character depender, Character attacker)
        => AIControlUtil.GetSutableDepencePosition(depender, attacker) + (AIControlUtil.ToRim(attacker) * 0.7f);

    /// <summary>False when the player is on his marking point, where he turns to the ball.</summary>
    private bool GoesToMark(Character attacker)
    {
        Vector3 point = GetSutableDepencePosition(m_character, attacker);
        if (Vector3.Distance(point, position) < 0.1f)
        {
            AIControlUtil.FaceToAttacker(m_character);
            return false;
        }

        if (now - moveStartTime >= moveDuration)
        {
            m_Behaviorcontrol.MoveTarget(point);
            moveStartTime = now;
        }

        return true;
    }

    /// <summary>A good defender runs to where a drive begins; a weak one is left standing for a moment.</summary>
    private bool FollowsDrive(Character attacker)
    {
        if (!isCharactMoving && attacker.state.behaviour == ID.Drivein)
        {
            isDefDriveinMoving = true;
            (startTime, duration, m_startMoveState) = (now, 0.3f, m_curState);
        }

        if (!isDefDriveinMoving)
        {
            return false;
        }

        bool chases = behavTreeLevel >= ChasingLevel;
        if (chases && !isCharactMoving)
        {
            moveTarget = attacker.PredictPosition(now);
        }

        if (m_startMoveState == m_curState && (chases ? CharacterMove() : now - startTime < duration))
        {
            return true;
        }

        isDefence = isCharactMoving = isDefDriveinMoving = false;
        m_Behaviorcontrol.Stop();
        return false;
    }

    private Status BeginSteal()
    {
        if (!StartsVimor())
        {
            m_Behaviorcontrol.Steal();
        }

        return Begin(out isSteal);
    }

    private Status EndDefence()
    {
        isDefence = false;
        m_Behaviorcontrol.Stop();
        RunFree();
        return Status.Success;
    }

    private void RunFree() => m_character.skill.GetZanraBehaviour<CharacterMove>()?.StartMove();
}
