using PassType = Zanra.BallBehaviour.PassType;

namespace Zanra;

/// <content>
/// What comes of a pass. The receiver is the passer's choice; the rest is worked out here.
/// </content>
public partial class Pass
{
    /// <summary>The action that the ball's authority is told of. Most passes go as the plain one.</summary>
    protected virtual ID requestedAs => ID.Pass;

    /// <summary>The ball's authority is told when the passer's gift has kept the interceptors off.</summary>
    protected virtual bool tellsResistance => true;

    public override OwnersWord ownersWord => OwnersWord.Flight | OwnersWord.Force;

    public override void Resolve(CharacterState record)
    {
        if (Character.GetByID(record.receiver) is not { } receiver)
        {
            return;
        }

        if (!server)
        {
            RollIntercepter(record, receiver);
            (record.passType, record.ballanimation, record.isLongPass) = FlightTo(receiver);
        }

        bool isNice = Praise(record, receiver);
        float percent = 0;
        float duration = 0;
        if (isNice)
        {
            SendNicePass(out isNice, out percent, out duration);
        }

        receiver.m_bReceiveFail = false;
        RollCatch(record, receiver);
        PassData flight = FlightOf(record);
        ball.SendPassBallRequest(
            charID,
            receiverID: receiver.charID,
            startPosition: flight.startPos,
            startTime: TimeOf(record, CharAnimEvents.ballOut),
            animation: flight.ballAnim,
            passType: flight.type,
            isLongPass: flight.isLongPass,
            id: requestedAs,
            nicePass: isNice,
            nicePassPercent: percent,
            nicePassDuration: duration,
            interceptResistPassActivated: interceptResistPassActivated && tellsResistance);
    }

    /// <summary>Where a record's ball starts and how it flies, as the ball's authority is told.</summary>
    protected virtual PassData FlightOf(CharacterState record) => new()
    {
        startPos = server ? record.ballPos.OrZero() : BallAt(record, CharAnimEvents.ballOut),
        ballAnim = record.ballanimation,
        type = record.passType,
        isLongPass = record.isLongPass,
    };

    /// <summary>
    /// The kind of pass that reaches a team-mate, the ball's recorded way, and whether it is a long one. Whoever chose them by
    /// himself would throw as fast as lightning, and never be dropped.
    /// </summary>
    protected virtual (PassType Type, string Flight, bool IsLong) FlightTo(Character receiver)
    {
        PassType type = SelectPassType(character, receiver, out _, out float distance);
        return (type, FindBallAnimation(distance, type), isLongDistance(distance));
    }

    /// <summary>Decides whether the receiver drops the ball, and where it goes then.</summary>
    protected virtual void RollCatch(CharacterState record, Character receiver)
    {
        if (record.isLongPass && record.passType == PassType.OVERHEAD && InterCepterID == 0)
        {
            receiver.m_bReceiveFail = !(CheckLongPassSuccess(receiver) || GameModeHelper.isTraining);
        }

        // On a match server the passer's state is still that of his last action.
        state.isLongPass = record.isLongPass;
        CalculateLooseBallVelocity(receiver, true);
        ReduceLongPassSynergyStack();
    }

    protected virtual bool MayBeNice(CharacterState record) => record.intercepter == 0 && !record.isLongPass;

    /// <summary>Answers whether a record's pass is a nice one, and marks the record if so.</summary>
    protected bool Praise(CharacterState record, Character receiver)
    {
        bool isNice = MayBeNice(record) && CheckNicePass(receiver);
        record.shootmarked |= isNice;
        return isNice;
    }

    /// <summary>
    /// A passer who is played elsewhere has rolled an interceptor for his own screen. A client that lies would roll none.
    /// </summary>
    private void RollIntercepter(CharacterState record, Character receiver)
    {
        isFoundIntercepter = CheckInterCept(receiver, out interceptResistPassActivated);
        InterCepterID = isFoundIntercepter ? InterCepterID : 0;
        record.intercepter = InterCepterID;
        record.ColideTarget = isFoundIntercepter ? (uint)IntercepterBehavID : 0;
    }
}
