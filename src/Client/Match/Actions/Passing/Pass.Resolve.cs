namespace Zanra;

/// <content>
/// What comes of a pass. Receiver, flight and interceptor are the passer's choice; the rest is rolled here.
/// </content>
public partial class Pass
{
    /// <summary>The action that the ball's authority is told of. Most passes go as the plain one.</summary>
    protected virtual ID requestedAs => ID.Pass;

    public override void Resolve(CharacterState record)
    {
        if (Character.GetByID(record.receiver) is not { } receiver)
        {
            return;
        }

        if (!server)
        {
            AdoptIntercepter(record, receiver);
        }

        bool isNice = Praise(record, receiver);
        float percent = 0;
        float duration = 0;
        if (isNice)
        {
            SendNicePass(out isNice, out percent, out duration);
        }

        if (record.isLongPass && record.passType == BallBehaviour.PassType.OVERHEAD && InterCepterID == 0)
        {
            receiver.m_bReceiveFail = !(CheckLongPassSuccess(receiver) || GameModeHelper.isTraining);
        }

        CalculateLooseBallVelocity(receiver, true);
        ball.SendPassBallRequest(
            charID,
            receiverID: receiver.charID,
            startPosition: record.ballPos.OrZero(),
            startTime: TimeOf(record, AnimEvents.BallOut),
            animation: record.ballanimation,
            passType: record.passType,
            isLongPass: record.isLongPass,
            id: requestedAs,
            nicePass: isNice,
            nicePassPercent: percent,
            nicePassDuration: duration,
            interceptResistPassActivated: interceptResistPassActivated);
        ReduceLongPassSynergyStack();
    }

    /// <summary>Answers whether a record's pass is a nice one, and marks the record if so.</summary>
    protected bool Praise(CharacterState record, Character receiver)
    {
        bool isNice = record.intercepter == 0 && !record.isLongPass && CheckNicePass(receiver);
        record.shootmarked |= isNice;
        return isNice;
    }

    /// <summary>
    /// A passer who is played elsewhere has named the interceptor, but could not roll his gift against him.
    /// </summary>
    private void AdoptIntercepter(CharacterState record, Character receiver)
    {
        interceptResistPassActivated = ResistsInterception(receiver);
        if (interceptResistPassActivated)
        {
            record.intercepter = 0;
            record.ColideTarget = 0;
        }

        InterCepterID = record.intercepter;
    }
}
