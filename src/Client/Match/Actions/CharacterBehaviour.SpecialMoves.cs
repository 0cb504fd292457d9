using System.Numerics;
using Sideline;
using static Zanra.CharacterState;

namespace Zanra;

/// <content>
/// The start that special moves share, whatever they derive from: <see cref="BeginSpecialMove"/>, then what is the
/// move's own, then <see cref="PlaySpecialMove"/> or <see cref="PlaySpecialShot"/>. The door has seen to gauge and
/// effect.
/// </content>
public abstract partial class CharacterBehaviour
{
    /// <summary>Whether the move has a preparation, of which the rest follows. A match server lets any other begin once for its cost.</summary>
    public virtual bool comesInParts => false;

    /// <summary>The ball is in play, as it always is in lessons and training.</summary>
    protected bool isInPlay => gameManager.state.behaviour == GameBehaviour.ID.Playing || GameModeHelper.isNotMainMode;

    /// <summary>How far the character is turned to the right of the way to the rim, from -180 to 180 degrees.</summary>
    protected float facingAngle => VectorEx.SignedAngle(Stage.Current.ToRim(position), VectorEx.FromYaw(state.yaw));

    /// <summary>The character is simulated here and holds a ball that he need not take behind the line first.</summary>
    protected bool mayUseBall => server && ownsBall && gameManager.state.behaviour != GameBehaviour.ID.BallClear;

    /// <summary>Of a left and a right clip, the one of the side to which the character is turned.</summary>
    protected string ByFacing(string[] sides) => sides[facingAngle < 0 ? 0 : 1];

    /// <summary>
    /// Writes into the state that the inventory's present clip begins on the floor, as a special move.
    /// </summary>
    /// <param name="type">The kind of action; none leaves kind and mode as the door has reset them.</param>
    /// <param name="yaw">The way to face; toward the rim, as the clip needs it, unless one is given.</param>
    protected void BeginSpecialMove(ActionType? type, float? yaw = null)
    {
        BeginClip(position.YZero(), yaw ?? animationInventory.CalcYaw(rim.Position.YZero()));
        if (type is { } kind)
        {
            state.actionmode = ActionMode.Start;
            state.actiontype = kind;
        }

        state.collision = false;
        state.forceAnimPlay = false;
        state.rootAnimScale = GetRootAnimScale();
    }

    /// <summary>Alone, resolves the move that has begun and plays it; online, hands it to the match server.</summary>
    protected void PlaySpecialMove()
    {
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
            Announce();
            return;
        }

        if (hasInventory)
        {
            animationInventory.SetStateCategory();
        }

        AnnounceAndAwaitEcho();
    }

    /// <summary>Alone, plays the move without sending it; online, hands it to the match server as it is.</summary>
    protected void AnnounceQuietly()
    {
        if (GameModeHelper.singlePlay)
        {
            state.targetPosition = GetMoveStopPosition();
            NotifyStateChanged(true);
        }
        else
        {
            AnnounceAndAwaitEcho();
        }
    }

    /// <summary>As <see cref="PlaySpecialMove"/>, with what the state says of a shot.</summary>
    /// <param name="ballOut">Where the ball leaves the hand, if not where the state's clip has it.</param>
    /// <param name="takeOff">Where the shooter leaves the floor, if not where the state's clip has it.</param>
    /// <param name="stops">Online, the shooter stands still until the match server answers.</param>
    protected void PlaySpecialShot(Vector3? ballOut = null, Vector3? takeOff = null, bool stops = true)
    {
        DescribeShot(ballOut ?? PointOf(state, ShotPoint.Hand), takeOff ?? PointOf(state, ShotPoint.Jump));
        state.shootpercent = CalculateProbability();
        state.ServerLastestTime = GameTime.local - CharacterManager.Current.m_fLastShootReceiveTime;
        if (!GameModeHelper.singlePlay)
        {
            if (stops)
            {
                character.CharacterStopNow();
            }

            NoteBallOut(SecondsTo(state, CharAnimEvents.ballOut));
        }

        PlaySpecialMove();
    }

    /// <summary>Hands a shot to the match server, without a chance and without stopping the shooter.</summary>
    /// <param name="ballOut">Where the ball leaves the hand.</param>
    /// <param name="takeOff">Where the shooter leaves the floor.</param>
    protected void AnnounceShotAndAwaitEcho(Vector3 ballOut, Vector3 takeOff)
    {
        DescribeShot(ballOut, takeOff);
        NoteBallOut(SecondsTo(state, CharAnimEvents.ballOut));
        animationInventory.SetStateCategory();
        AnnounceAndAwaitEcho();
    }

    /// <summary>Gives the running shot up for a pass, if there is a receiver, and refunds part of its cost.</summary>
    protected bool PassInsteadOfShot()
    {
        if (!skill.CanZanraBehaviour(ID.Pass) || skill.GetZanraBehaviour<Pass>()?.IsReceiverFound(character) != true)
        {
            return false;
        }

        CancelShot();
        state.targetPosition = position;
        if (!Try(ID.Pass))
        {
            return false;
        }

        character.effect.Play(Define.FREE_THROW_EFFECT);
        skill.vimor?.Restore();
        return true;
    }
}
