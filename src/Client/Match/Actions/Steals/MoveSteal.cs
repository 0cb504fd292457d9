using System.Numerics;

namespace Zanra;

/// <summary>A running defender lunges for a ball that a standing steal would not reach.</summary>
public partial class MoveSteal : Steal
{
    /// <summary>Metres beyond the hand at which a standing steal is still tried.</summary>
    private const float Slack = 0.2f;

    public override ID charBehavID => ID.MoveSteal;

    /// <summary>Whether a steal that begins at this time on the match clock must lunge.</summary>
    public bool CheckMovingSteal(float currentTime)
    {
        if (!character.input.isMoving || AnimEvent(anim, CharAnimEvents.ballIn) is not { } touch)
        {
            return false;
        }

        Vector3 target = ball.PredictPosition(currentTime + touch.time, false);
        return VectorEx.DistanceYZero(position, target) > touch.ballPosition.Z + Slack;
    }
}
