using System.Numerics;

namespace Zanra;

/// <summary>A rebounder who is in the air already sends his team's miss straight back to the rim.</summary>
public abstract class PutBack : AirCatch
{
    /// <summary>The event at which the height that the rebound left him at is given up.</summary>
    protected const string ResetEvent = "Reset";

    /// <summary>Metres under which a ball is too low to be put back.</summary>
    private const float LowestBall = 1.5f;

    /// <summary>The ball is in the air and won't go in.</summary>
    protected bool isMiss => ball.state is { behaviour: BallBehaviour.ID.SHOOT, goalIn: false };

    public override void OnAnimEvent(string evt)
    {
        if (evt == CharAnimEvents.ballIn)
        {
            positioner.TurnClip(yawToRim);
        }
        else if (evt == ResetEvent)
        {
            character.downToGround = true;
        }
    }

    public override void OnAnimEnd(string animState)
    {
        character.Cancellation = false;
        base.OnAnimEnd(animState);
    }

    protected bool IsOwnTeamsMiss()
        => Holds(character.IsAttackTeam(), "Isn't in attack team.")
            && Holds(gameManager.state.behaviour != GameBehaviour.ID.BallClear, "Current game state is ball clear.")
            && Holds(isMiss, "ball state isn't shoot or it is goal in.");

    /// <summary>When the ball touches the rim for the last time, on the match clock; none for an air ball.</summary>
    protected float? FindLastRimTime()
    {
        BallAnimation? flight = BallAnimation.Find(ball.state.animation);
        float? time = ball.state.time + flight?.FindEventLast(BallAnimation.Event.RimCollision)?.time;
        if (time is null && DebugUI.isOn)
        {
            DebugUI.Text(debugKey, $"There's no rim collision event of {flight?.name}", false);
        }

        return time;
    }

    protected bool IsHighEnough(Vector3 caught)
        => Holds(caught.Y >= LowestBall, "Ball height(y position) is less than 1.5f => {0}", caught.Y);

    /// <summary>Writes into the state that the inventory's clip goes on from where the jump has taken him.</summary>
    protected void BeginInAir(float yaw)
    {
        BeginClip(position, yaw);
        state.collision = false;
        state.success = true;
    }

    /// <summary>Notes when the ball leaves the hands, sends the state and plays it.</summary>
    protected void AnnounceToServer()
    {
        state.targetPosition = GetMoveStopPosition();
        NoteBallOut(animationInventory.ballOutTime);
        SendState();
        NotifyStateChanged(false);
        animationInventory.Reset();
    }
}
