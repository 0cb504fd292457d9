using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Where the player, and the ball in his hands, are going to be.</content>
public sealed partial class CharacterPosition
{
    /// <summary>Where the player will be at a time on the match clock.</summary>
    public Vector3 PredictPosition(float time)
    {
        CharacterState state = State;
        float ahead = time - GameTime.local;
        if (characterAnim is null)
        {
            return Bound(state.position.OrZero() + (state.targetVelocity.OrZero() * ahead));
        }

        Vector3 scale = state.rootAnimScale is { } stretched ? stretched : Vector3.One;
        Vector3 pivot = pivotForAnim + (state.velocity.OrZero() * ahead);
        return Bound(
            VectorEx.LocalToWorldPoint(pivot, state.yaw, characterAnim.GetRootPosition(time - state.time) * scale));
    }

    /// <summary>Where the ball in his hands will be at a time on the match clock.</summary>
    public Vector3 PredictBallPosition(float time)
    {
        CharacterState state = State;
        Vector3 offset = characterAnim is null
            ? ball.position - state.position.OrZero()
            : VectorEx.LocalToWorldVector(state.yaw, characterAnim.GetBallPosition(time - state.time));
        return PredictPosition(time) + offset;
    }

    /// <summary>Where the player will stand after moving so long at a velocity, if those around him let him.</summary>
    public Vector3 GetPredictedPosition(Vector3 position, Vector3 currentVelocity, Vector3 targetVelocity, float time)
    {
        Vector3 predicted = position + (targetVelocity * time);
        if (targetVelocity != Vector3.Zero)
        {
            predicted = ZMoveCollision(character.position, predicted, closedChars, true);
        }

        return Bound(predicted, false, false);
    }
}
