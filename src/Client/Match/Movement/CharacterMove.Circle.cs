using Sideline;

namespace Zanra;

/// <content>The shoot button without the ball: a rebound, a block or a shot, by what the ball does.</content>
public sealed partial class CharacterMove
{
    /// <summary>What the shoot button offers who has no ball. Whether a shot will drop it keeps to itself.</summary>
    internal static ReadOnlySpan<ID> Jumps => [ID.ShotBlock, ID.Rebound];

    /// <summary>Decides what a press of the shoot button means for a player. True when an action has started.</summary>
    public static bool CircleInputTransition(Character character, GameManager gameManager, Ball ball)
    {
        if (!character.input.circle || IsKeptForAlleyoop(character) || IsPickingUp(character))
        {
            return false;
        }

        if (gameManager.GetBehaviour<Jumpball>() is { isJumpBall: true })
        {
            return ReboundIfFree(character);
        }

        if (ball.state is not { } state)
        {
            return false;
        }

        BallAnimation? flight = string.IsNullOrEmpty(state.animation) ? null : BallAnimation.Find(state.animation);
        if (state.behaviour == BallBehaviour.ID.SHOOT && GoForShot(character, state, flight))
        {
            return true;
        }

        if (state.behaviour == BallBehaviour.ID.OWNED && ball.owner is { } owner && owner != null)
        {
            bool isRebound = owner.state.behaviour == ID.Rebound
                || gameManager.state.behaviour == GameBehaviour.ID.BallClear;
            if (isRebound ? ReboundIfFree(character) : BlockIfFree(character))
            {
                return true;
            }
        }

        if (character == Character.GetByID(state.charID))
        {
            // The ball also names who has knocked it loose.
            return Try(character, state.behaviour == BallBehaviour.ID.PHYSICS ? ID.Rebound : ID.Shoot);
        }

        if (character.state.behaviour == ID.Pickup)
        {
            return false;
        }

        bool comesDown = flight is null || flight.FindEvent("RimCollision") is not null;
        return Try(character, comesDown ? ID.Rebound : ID.ShotBlock);
    }

    private static bool Try(Character character, ID id) => character.skill.AnswerButton(id);

    private static bool ReboundIfFree(Character character)
        => character.state.behaviour is not (ID.Pickup or ID.Pass or ID.Receive) && Try(character, ID.Rebound);

    private static bool BlockIfFree(Character character)
        => character.state.behaviour != ID.Pickup && Try(character, ID.ShotBlock);

    /// <summary>Only who runs free lets the press go again: a stance would hold it for ever.</summary>
    private static bool IsKeptForAlleyoop(Character character)
    {
        if (character.currentBehaviour is not CharacterMove move)
        {
            return false;
        }

        move.ReadyAlleyoopDunk();
        return move.alleyoopDunkReady;
    }

    private static bool IsPickingUp(Character character)
    {
        string clip = character.FindClip(character.state.charanim) is null
            ? character.state.motionstate
            : character.state.charanim;
        return clip == "Pickup" && character.IsClipPlaying(clip, character.m_fStartAniTime);
    }

    /// <summary>Before a shot reaches the rim it can be blocked; after that it can only be caught.</summary>
    private static bool GoForShot(Character character, BallState state, BallAnimation? flight)
    {
        float elapsed = GameTime.local - state.time;
        float? goal = flight?.FindEvent("GoalIn")?.time;
        float? rim = flight?.FindEvent("RimCollision")?.time;
        if (state.type == BallBehaviour.Type.PASS_ALLEYOOP)
        {
            if (flight?.FindEvent("Alleyoop")?.time is not { } handOver)
            {
                return false;
            }

            if (rim is null)
            {
                return elapsed > handOver && Try(character, ID.AlleyoopDunk);
            }

            if (elapsed > handOver && elapsed < rim)
            {
                return Try(character, ID.AlleyoopDunk) || ReboundIfFree(character);
            }

            if (elapsed <= rim)
            {
                return ReboundIfFree(character);
            }
        }
        else if (flight is not null && goal is null && rim is null)
        {
            return Try(character, ID.Rebound) || ReboundIfFree(character);
        }

        if (goal is { } scored)
        {
            float contact = MathF.Min(scored, rim ?? scored);
            if (Try(character, elapsed < contact ? ID.ShotBlock : ID.Rebound))
            {
                return true;
            }
        }

        return elapsed > (goal ?? rim ?? 0f) ? ReboundIfFree(character) : BlockIfFree(character);
    }
}
