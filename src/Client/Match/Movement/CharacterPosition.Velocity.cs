using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Running where this client moves everybody, and in replays.</content>
public sealed partial class CharacterPosition
{
    public void UpdateByVelocityForSinglePlay(float deltaTime)
    {
        CharacterState state = State;
        Vector3 from = Transform.Position;
        Vector3 velocity = Accelerate(deltaTime);
        Vector3 place = state.position.OrZero();
        Vector3 next = place + (velocity * deltaTime);
        if (CheckPostupDist(next))
        {
            Place(from);
            return;
        }

        if (state.collision)
        {
            next = ResolveCollision(place, next, closedChars);
        }

        Place(Bound(next));
        BreakOffJump(from.Y - Transform.Position.Y);
        TurnToward(LookYaw(out _), deltaTime);
        ApplyFacing();
    }

    /// <summary>Walks the player to where the recording has him: by its time, or else at his own pace.</summary>
    public void UpdateByVelocityForReplay(float deltaTime)
    {
        CharacterState state = State;
        Vector3 from = Transform.Position;
        Vector3 target = state.targetPosition.OrZero();

        // A state that began within this frame has only the rest of it.
        float step = Math.Clamp(GameTime.local - state.time, 0f, deltaTime);
        float speed = replayArrival is { } arrival && arrival > GameTime.local
            ? Vector3.Distance(from, target) / (arrival - GameTime.local + step)
            : character.stat.GetMovementSpeed();
        state.velocity = VectorEx.Normalize(target - from) * speed;
        Place(Approach.Straight(from, target, speed * step));
        TurnToward(LookYaw(out _), deltaTime);
        ApplyFacing();
    }

    /// <summary>Brings the state's velocity closer to the one that is aimed at.</summary>
    private Vector3 Accelerate(float deltaTime)
    {
        CharacterState state = State;
        Vector3 before = state.velocity.OrZero();
        Vector3 velocity = Approach.Straight(before, state.targetVelocity.OrZero(), deltaTime * ACCELERATION);
        character.m_vOldVelocity = before;
        if (velocity != before || state.velocity is null)
        {
            state.velocity = velocity;
        }

        return velocity;
    }
}
