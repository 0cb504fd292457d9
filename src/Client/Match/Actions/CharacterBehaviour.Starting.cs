using System.Numerics;

namespace Zanra;

/// <content>Steps that many actions share when they begin, or hand over to another one.</content>
public abstract partial class CharacterBehaviour
{
    protected bool ownsBall => ball.IsOwner(charID);

    /// <summary>The ball is in the character's hands, or will be next.</summary>
    protected bool getsBall
        => (ball.state.behaviour == BallBehaviour.ID.OWNED ? ball.state : ball.nextState)
            is { behaviour: BallBehaviour.ID.OWNED } owned && owned.charID == charID;

    /// <summary>Who plays in a team only shoots while his team attacks.</summary>
    protected bool mayAttack
        => character.charType is CharacterType.USER_ORIGINAL or CharacterType.AI_TRAINING || character.IsAttackTeam();

    /// <summary>Asks for another action and answers whether it started.</summary>
    protected bool Try(ID id) => skill.ProcessZanraTransition(id);

    /// <summary>Asks for several actions, one after the other, until one starts.</summary>
    protected bool TryFirst(ReadOnlySpan<ID> ids)
    {
        foreach (ID id in ids)
        {
            if (Try(id))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The way to the rim leads out of the court's middle, or at most so many degrees off that.</summary>
    protected bool IsInFrontOfRim(float angle) => VectorEx.Angle2(Stage.Current.ToRim(position), rim.Position.YZero()) <= angle;

    /// <summary>A shot or pass that began at this time still has the ball in the character's hands.</summary>
    protected bool IsBeforeBallOut(float startTime)
        => startTime > 0 && character.m_fBallOutTime > 0 && GameTime.local - startTime < character.m_fBallOutTime;

    /// <summary>Writes into the state that this action begins now, at a place and facing a way.</summary>
    protected void BeginState(Vector3 place, float yaw)
    {
        state.behaviour = charBehavID;
        state.turn = gameManager.state.turn;
        state.time = GameTime.local;
        state.position = place;
        state.yaw = yaw;
        state.rootAnimScale = null;
        state.lookTarget = 0;
        state.vimorStyle = 0;
    }

    /// <summary>As <see cref="BeginState"/>, for an action that its animation moves.</summary>
    protected void BeginStateAtRest(Vector3 place, float yaw)
    {
        BeginState(place, yaw);
        state.velocity = Vector3.Zero;
        state.targetVelocity = Vector3.Zero;
    }

    /// <summary>Writes into the state that the inventory's present animation plays.</summary>
    protected void ShowInventoryItem()
    {
        AnimationInventory inventory = animationInventory!;
        state.vimorStyle = inventory.vimorStyle;
        state.motionstate = inventory.name;
        state.charanim = inventory.name;
    }

    /// <summary>Notes for everybody who waits for it when the ball of the shot that begins now leaves the hands.</summary>
    protected void NoteBallOut(float secondsFromNow)
    {
        character.m_fBallOutTime = secondsFromNow;
        character.m_fRealBallOutTime = GameTime.local + secondsFromNow;
        character.m_fStartShootingTime = GameTime.local;
    }

    /// <summary>Lets a character that is played elsewhere run on with the ball until its next state arrives.</summary>
    protected void RunOnWithBall(string clip)
    {
        state.behaviour = ID.Dribble;
        state.time = GameTime.local;
        state.lookTarget = 0;
        state.markTarget = 0;
        state.charanim = "";
        state.motionstate = clip;
        character.SetCharacterState(state);
    }

    /// <summary>Sends the state as it is to everybody, whatever the character's own sending would leave out.</summary>
    protected void SendState() => Messenger.Send(Message.Channel.CHARACTER_CLIENT(charID), state);

    /// <summary>Takes a shot back that the ball's authority has or is about to get.</summary>
    protected void CancelShot()
    {
        if (GameModeHelper.singlePlay)
        {
            StopSendShootReqeust();
        }

        Messenger.Send(Message.Channel.BALL_SERVER, new ShootCancelReq { charID = charID });
    }
}
