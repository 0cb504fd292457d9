using System.Numerics;
using Sideline.Trees;
using GamePosition = Zanra.Character.GamePosition;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>The fight for a ball that nobody has.</content>
public sealed partial class BTCharacter
{
    private bool isRebound;
    private bool isReboundComboDunk;
    private bool isBoxout;
    private bool isDivingcatch;

    /// <summary>Where the ball was when it was last asked whether it still rises.</summary>
    private Vector3 ballPrevPos;

    /// <summary>The biggest opponent whom the player has met at a rebound so far.</summary>
    private Character? temp_currentDepender;

    private static bool isTossed => ball.state is { behaviour: BallBehaviour.ID.SHOOT } toss && toss.IsJumpball();

    public Status Boxout()
    {
        if (isBoxout)
        {
            return Watch(ref isBoxout, action is ID.Boxout or ID.Stuck);
        }

        m_Behaviorcontrol.Stop();
        input.triangle = true;
        return Begin(out isBoxout);
    }

    /// <summary>Nobody dives under the toss of a jump ball, which is for those who jump.</summary>
    public Status Divingcatch()
        => isDivingcatch ? Watch(ref isDivingcatch, action is ID.Divingcatch or ID.Stuck)
            : !isTossed && Try(ID.Divingcatch) ? Begin(out isDivingcatch)
            : Status.Failure;

    /// <summary>
    /// Jumps for the toss when it has come within three metres; it fails for who does not stand under it.
    /// </summary>
    public Status Jumpball()
    {
        if (isRebound)
        {
            return Watch(ref isRebound, action is ID.Rebound or ID.Stuck);
        }

        if (CharacterToBallHorizontalDist() > 1)
        {
            return Status.Failure;
        }

        if (CharacterToBallDist() <= 3)
        {
            input.circle = isRebound = true;
        }

        return Status.Running;
    }

    public Status Rebound()
    {
        if (isRebound)
        {
            return WatchWithVimor(ref isRebound, action is ID.Rebound or ID.Stuck);
        }

        if (IsPassing() || action == ID.Pickup || IsInLongSpecialShot() || ball.owner == m_character)
        {
            return Status.Failure;
        }

        return StartsVimor() ? Begin(out isRebound) : CheckReboundEnable() ? BeginRebound() : Status.Failure;
    }

    /// <summary>
    /// Jumps for a miss and presses again at once, as a person does who wants to put it straight back.
    /// </summary>
    public Status PutBack()
    {
        if (!isRebound)
        {
            return Rebound();
        }

        if (action == ID.Rebound)
        {
            input.OnCircleInputChaged(true);
        }

        return Watch(ref isRebound, action is ID.Rebound or ID.TabDunk or ID.TipIn or ID.Stuck);
    }

    /// <summary>Takes a team-mate's lob out of the air, as soon as the dunk would meet it.</summary>
    public Status AlleyoopDunk()
        => isDunk ? Watch(ref isDunk, action is ID.AlleyoopDunk or ID.Stuck)
            : m_character.skill.GetZanraBehaviour<AlleyoopDunk>()?.CanAlleyoopDunkAI() == true && Try(ID.AlleyoopDunk)
                ? Begin(out isDunk)
            : Status.Failure;

    /// <summary>Rebounds a falling miss, and dunks it if his team may.</summary>
    public Status ReboundCombo()
    {
        if (!isReboundComboDunk && !isRebound)
        {
            if (ball.owner != null || CharacterToBallHorizontalDist() > 1.5f || ball.state.position is not { y: >= 2 }
                || BallAnimation.Find(ball.state.animation) is not { goalIn: false } flight
                || flight.FindEvent(BallAnimation.Event.GroundCollision) is not { } landing
                || now > ball.state.time + landing.time)
            {
                return Status.Failure;
            }

            return BallRises() || CharacterToBallDist() >= 4 ? WatchBall() : BeginRebound();
        }

        if (!isReboundComboDunk && Watch(ref isRebound, action is ID.Rebound or ID.Stuck) == Status.Running)
        {
            return Status.Running;
        }

        Status dunk = holdsBall && attacks ? Dunk() : Status.Success;
        isReboundComboDunk = dunk != Status.Success;
        return dunk;
    }

    /// <summary>Always fails.</summary>
    public Status PreOccupyReboundPosition() => Status.Failure;

    /// <summary>The ball's flight has reached the moment from which it may be rebounded.</summary>
    internal static bool CanBallAnimationRebound()
        => now > ball.state.time
            + BallAnimation.Find(ball.state.animation)?.FindEvent(BallAnimation.Event.Rebound)?.time;

    private bool BallRises() => ballPrevPos == Vector3.Zero || ball.position.Y > ballPrevPos.Y;

    private Status WatchBall()
    {
        ballPrevPos = ball.position;
        return Status.Running;
    }

    private Status BeginRebound()
    {
        m_Behaviorcontrol.Rebound();
        ballPrevPos = Vector3.Zero;
        return Begin(out isRebound);
    }

    /// <summary>
    /// The player believes that a rebound would reach the ball. Whether it does is the action's to say.
    /// </summary>
    private bool CheckReboundEnable()
    {
        if (m_character.skill.GetZanraBehaviour<Rebound>() is not { animationInventory: { } clips } rebound)
        {
            return false;
        }

        Vector3 target = ball.state.behaviour switch
        {
            BallBehaviour.ID.PHYSICS when action == ID.Rebound => ball.predictPath.GetPosition(clips.ballInTime),
            BallBehaviour.ID.SHOOT or BallBehaviour.ID.OWNED => ball.PredictPosition(now + clips.ballInTime, false),
            _ => Vector3.Zero,
        };
        if (ball.state.goalIn || target.Y < Define.MIN_BALL_HEIGHT)
        {
            return false;
        }

        float reach = m_character.stat.GetReboundDistance(ID.None, true) * rebound.ReachAgainst(ChooseRival(target));
        if (rebound.IsAffected(out bool isDoingBoxout))
        {
            reach *= isDoingBoxout ? Define.REBOUND_BOXOUT_PENALTY : Define.REBOUND_EVERY_PENALTY;
        }

        return Vector3.Distance(target, position.YZero()) <= reach * rebound.stretch;
    }

    /// <summary>The biggest opponent near a point; nobody when the player has met a bigger one before.</summary>
    private Character? ChooseRival(Vector3 point)
    {
        Character? chosen = null;
        foreach (Character rival in m_character.stat.GetMarkingCharacters(point.YZero(), AIControlUtil.Rim, 360, 3.5f))
        {
            rival.m_GamePosition = GamePosition.SG - rival.gamePosition;
            if (temp_currentDepender == null || rival.m_GamePosition >= temp_currentDepender.m_GamePosition)
            {
                chosen = temp_currentDepender = rival;
            }
        }

        return chosen;
    }
}
