using Zanra.Network;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.Serving;

/// <summary>
/// Completes the ball's states for the clients. The authority's record leaves out what a game in single play looks up
/// itself, and keeps old values in the fields that a decision does not concern. So it is a copy that is completed,
/// never the record.
/// </summary>
internal static class BallNews
{
    /// <summary>
    /// Seconds from a pass until an interceptor's hand meets the ball, where the clip doesn't say when.
    /// </summary>
    internal const float InterceptedFlight = 0.26f;

    public static BallState Complete(BallState decided, Host host)
    {
        BallState news = WireForm.Copy(decided);
        news.reservedCharBehaviour = ID.None;
        news.isLongPass = false;
        switch (news.behaviour)
        {
            case BallBehaviour.ID.PASS:
                CompletePass(news, decided.reservedCharBehaviour);
                break;
            case BallBehaviour.ID.SHOOT:
                CompleteShot(news, host.state);
                break;
            default:
                CompleteTouch(news);
                break;
        }

        news.reservedtime = MathF.Max(0, news.time - GameTime.local);
        return news;
    }

    /// <summary>The state that tells a client who holds the ball, if it has missed how the holder got it.</summary>
    public static BallState Holder(BallState held) => new()
    {
        behaviour = BallBehaviour.ID.OWNED,
        time = GameTime.local,
        charID = held.charID,
        charBehaviour = ID.Keep,
    };

    private static void CompletePass(BallState pass, ID interception)
    {
        pass.isLongPass = Character.GetByID(pass.charID)?.state.isLongPass == true;
        if (interception != ID.None && Character.GetByID(pass.passintercepter) is { } intercepter)
        {
            pass.reservedCharBehaviour = interception;
            pass.duration = (intercepter.GetZanraBehaviour(interception) as Intercept)?.selectedEvent?.time
                ?? InterceptedFlight;
            return;
        }

        pass.passintercepter = 0;
        pass.reservedCharBehaviour = ID.Receive;
        pass.goalIn = Character.GetByID(pass.passReceiver)?.m_bReceiveFail != true;
    }

    private static void CompleteShot(BallState shot, GameState match)
    {
        Ball ball = Ball.Current;
        if (Character.GetByID(shot.charID) is not { } shooter)
        {
            return;
        }

        float left = match.matchRemainTime - (shot.time - GameTime.local);
        shot.isLongPass = left > 0 && CharacterBehaviourEx.IsShootAction(shot.charBehaviour)
            && ShootBallControl.BeatsBuzzer(shot, shooter, match, left);
        shot.nicepassPercent = shooter.stat.statuesEffect.effectiveProbability / 100;
        shot.shootcancel = shooter.stat.statuesEffect.paysForFake;
        shot.isRageShot = Ball.IsInRage(shooter);

        // This is sent before the shot leaves the hands. Only then will the ball count for how long the shooter has
        // held it, so the time until then is added here.
        shot.passReceiver = ball.WhoAssistsIn(shot.time - GameTime.local)?.charID ?? 0;
    }

    private static void CompleteTouch(BallState touch)
    {
        Ball ball = Ball.Current;
        if (CharacterBehaviourEx.IsAction(touch.charBehaviour, CharacterState.ActionType.Steal))
        {
            touch.reservedCharBehaviour = touch.charBehaviour;
        }
        else if (touch.behaviour == BallBehaviour.ID.OWNED && ball.passReceiver?.charID == touch.charID)
        {
            touch.reservedCharBehaviour = ID.Receive;
        }
        else if (touch.behaviour == BallBehaviour.ID.OWNED && ball.IsOwner(touch.charID))
        {
            // The holder has called off a shot or a pass. That holds at once, so that no client lets the ball go a
            // moment before.
            touch.time = GameTime.local;
            touch.shootcancel = true;
        }
    }
}
