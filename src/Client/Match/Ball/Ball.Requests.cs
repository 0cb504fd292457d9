using System.Numerics;

namespace Zanra;

/// <content>
/// What characters ask of the ball's authority. In a network match only the server asks, for its copies of the players.
/// </content>
public sealed partial class Ball
{
    // One message of each kind is enough, because sending copies it.
    public readonly OwnBallReq ownBallReq = new();
    public readonly ShootReq ShootReq = new();
    public readonly PhysicsBallReq physicsBallReq = new();
    public readonly PassBallReq passBallReq = new();

    /// <summary>A character takes the ball.</summary>
    public void SendOwnBallRequest(uint charID, float time, CharacterBehaviour.ID behaviourID)
    {
        if (!GameModeHelper.decides)
        {
            return;
        }

        ownBallReq.charID = charID;
        ownBallReq.time = time;
        ownBallReq.charBehaviour = behaviourID;
        Messenger.Send(Message.Channel.BALL_SERVER, ownBallReq);
    }

    /// <summary>
    /// A character sends the ball along a recorded flight. Whether he is marked was found out with his chance.
    /// </summary>
    public void SendShootRequest(
        CharacterBehaviour.ID charBehavID,
        BallBehaviour.Type type,
        uint charID,
        float time,
        string animation,
        bool goalIn,
        float loseballTime,
        bool shootMarked,
        bool threePoint,
        Vector3 position,
        float cancelTime)
    {
        if (!GameModeHelper.decides)
        {
            return;
        }

        ShootReq.charID = charID;
        ShootReq.time = time;
        ShootReq.animation = animation;
        ShootReq.characterBehaviour = charBehavID;
        ShootReq.type = type;
        ShootReq.marked = !nomark_shoot;
        ShootReq.passiveSkillId = passiveSkillId;
        ShootReq.goalIn = goalIn;
        ShootReq.loseballTime = loseballTime;
        ShootReq.threePoint = threePoint;
        ShootReq.position = position;
        ShootReq.cancelTime = cancelTime;
        Messenger.Send(Message.Channel.BALL_SERVER, ShootReq);
    }

    /// <summary>A character knocks the ball loose.</summary>
    public void SendPhysicsBallRequest(
        uint charID,
        float time,
        CharacterBehaviour.ID behaviourID,
        Vector3 position,
        Vector3 velocity,
        BallBehaviour.Type ballBehaviourType)
    {
        if (!GameModeHelper.decides)
        {
            return;
        }

        physicsBallReq.charID = charID;
        physicsBallReq.time = time;
        physicsBallReq.charBehaviour = behaviourID;
        physicsBallReq.velocity = velocity;
        physicsBallReq.position = position;
        physicsBallReq.ballBehaviourType = ballBehaviourType;
        Messenger.Send(Message.Channel.BALL_SERVER, physicsBallReq);
    }

    /// <inheritdoc cref="SendPhysicsBallRequest(uint, float, CharacterBehaviour.ID, Vector3, Vector3, BallBehaviour.Type)"/>
    public void SendPhysicsBallRequest(
        uint charID, float time, CharacterBehaviour.ID behaviourID, Vector3 position, Vector3 velocity)
        => SendPhysicsBallRequest(charID, time, behaviourID, position, velocity, BallBehaviour.Type.RANGE_SHOOT);

    /// <summary>A character passes the ball.</summary>
    public void SendPassBallRequest(
        uint charID,
        uint receiverID,
        Vector3 startPosition,
        float startTime,
        string animation,
        BallBehaviour.PassType passType,
        bool isLongPass,
        CharacterBehaviour.ID id,
        bool nicePass,
        float nicePassPercent,
        float nicePassDuration,
        bool interceptResistPassActivated)
    {
        passBallReq.sender = charID;
        passBallReq.receiver = receiverID;
        passBallReq.startPosition = startPosition;
        passBallReq.startTime = startTime;
        passBallReq.animation = animation;
        passBallReq.passType = passType;
        passBallReq.isLongPass = isLongPass;
        passBallReq.behaviour = interceptResistPassActivated ? CharacterBehaviour.ID.InterceptResistPass : id;
        passBallReq.nicePass = nicePass;
        passBallReq.nicePassPercent = nicePassPercent;
        passBallReq.nicePassDuration = nicePassDuration;
        Messenger.Send(Message.Channel.BALL_SERVER, passBallReq);
    }
}
