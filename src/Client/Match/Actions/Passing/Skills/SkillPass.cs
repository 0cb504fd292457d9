using System.Numerics;
using PassType = Zanra.BallBehaviour.PassType;

namespace Zanra;

/// <summary>
/// A pass with a clip of its own. It chooses its receiver when it is asked whether it may start, is never thrown on the
/// run nor dropped, and goes to the ball under its own name.
/// </summary>
public abstract class SkillPass : Pass
{
    /// <summary>Whom the last test found.</summary>
    public Character? receiver;

    public override Vector3 characterStatePosition => position;

    /// <summary>The passer's means to aim with the stick, if he has learned that.</summary>
    public DirectPass? directPass => skill.GetZanraBehaviour<DirectPass>();

    protected override ID requestedAs => charBehavID;

    /// <summary>The direct pass while the stick is tilted: then it says who gets the ball.</summary>
    protected DirectPass? aimedPass => character.input.isMoving ? directPass : null;

    protected override bool MayBeNice(CharacterState record) => true;

    protected override void RollCatch(CharacterState record, Character receiver)
    {
    }

    /// <summary>A team-mate if he is within so many metres of the passer, else none.</summary>
    protected static Character? InReach(Character? mate, Character passer, float reach)
        => mate != null && VectorEx.DistanceYZero(mate.position, passer.position) <= reach ? mate : null;

    /// <summary>The team-mate within so many metres whom the direct pass means, or else the passer's aim.</summary>
    protected Character? FindAimedReceiver(Character passer, float reach)
        => aimedPass is { } aimed
            ? InReach(aimed.FindReceiverInGroup(passer), passer, reach)
            : FindReceiverByAngle(passer, reach);

    /// <summary>Has a ball holder choose his <see cref="receiver"/>; true if he may pass to one now.</summary>
    protected bool FindsReceiverInPlay()
    {
        if (!ownsBall)
        {
            return false;
        }

        receiver = FindReceiver(character);
        return receiver != null && (gameManager.isDuringGame || GameModeHelper.isNotMainMode);
    }

    /// <summary>Turns to a receiver and throws with the inventory's clip; never as a long pass.</summary>
    protected void ThrowStraight(Character? receiver)
    {
        if (!server || receiver == null)
        {
            return;
        }

        PassData pass = GetPassData(receiver) with { isLongPass = false };
        BeginThrow(pass, receiver, YawTo(receiver.position), animationInventory.name);
        Throw(pass, receiver, dontNotify: !GameModeHelper.singlePlay);
    }

    /// <summary>Writes into the state that the pass begins, from a standstill, and who gets a hand on it.</summary>
    protected void BeginThrow(PassData pass, Character receiver, float yaw, string clip)
    {
        mode = Mode.Pass;
        character.m_nReceiverID = receiver.charID;
        BeginPass(pass with { lookYaw = yaw, isTurn = false }, receiver);
        ShowClip(clip);
        state.velocity = Vector3.Zero;
        state.targetVelocity = Vector3.Zero;
        state.balltime = pass.startTime;
        state.shootfutureposition = position;
        state.shootmarked = false;
        state.targetPosition = GetMoveStopPosition();

        ForgetIntercepter();
        isFoundIntercepter = CheckInterCept(receiver, out interceptResistPassActivated);
        if (isFoundIntercepter)
        {
            NameIntercepter();
        }
        else
        {
            ForgetIntercepter();
        }
    }

    /// <summary>Hands the pass that has begun to whoever decides it, and plays it.</summary>
    protected void Throw(PassData pass, Character receiver, bool dontNotify = false)
    {
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
        }
        else
        {
            Praise(state, receiver);
            character.CharacterStopNow();
            SetPassBallState(pass, receiver);
            SendState();
        }

        NotifyStateChanged(dontNotify);
        HandControlOver(receiver);
    }

    /// <summary>The shortest chest pass, stretched over the whole way: as fast as a ball can be thrown.</summary>
    protected PassData BulletOf(CharacterState record) => new()
    {
        startPos = BallAt(record, CharAnimEvents.ballOut),
        ballAnim = FindBallAnimation(0, PassType.CHEST),
        type = PassType.CHEST,
    };
}
