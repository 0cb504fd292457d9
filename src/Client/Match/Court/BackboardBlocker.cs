using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Throws a shot that would fly through the board from behind back onto the court, as a free ball.</summary>
public sealed class BackboardBlocker : Component, ITriggerListener
{
    public const float BACK_MAGNITUDE = 15;

    /// <summary>Over this time the speed of the flight is measured.</summary>
    private const float Moment = 0.03f;

    void ITriggerListener.OnTriggerEntered(Collider other)
    {
        Ball? ball = Ball.Instance;
        if (GameModeHelper.isTutorial || ball == null || other.Object != ball.Object
            || ball.state.behaviour != BallBehaviour.ID.SHOOT)
        {
            return;
        }

        Sound.Play("backboard_back", ball.audioSource);
        float time = GameTime.local;
        Vector3 way = ball.PredictPosition(time, false) - ball.PredictPosition(time - Moment, false);
        Vector3 back = Vector3.Reflect(way * BACK_MAGNITUDE, Vector3.UnitZ);
        ball.SendPhysicsBallRequest(0, time, CharacterBehaviour.ID.None, ball.position, back);
    }
}
