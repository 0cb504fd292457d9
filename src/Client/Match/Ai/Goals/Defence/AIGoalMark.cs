using System.Numerics;

namespace Zanra;

/// <summary>Marks the player's man by the plan that the table has for it.</summary>
public sealed class AIGoalMark : AIGoal
{
    private const float CAPSULE_RADIUS = 0.5f;

    private bool movingForward;

    /// <summary>
    /// Whether a steal from close by would touch the ball; for scripts, since marking itself never steals.
    /// </summary>
    public bool Stealable()
    {
        movingForward = character.input.isMoving;
        Vector3 ballVelocity = Vector3.Zero;
        return Character.GetAttacker() is { } attacker
            && AIControlUtil.GetDistance(character, attacker) <= character.radius + attacker.radius + 0.5f
            && Marking.Grab(character, movingForward) is (Vector3 root, Vector3 hand, Vector3 ballPos)
            && Determine(root, hand, ballPos, ref ballVelocity);
    }

    /// <summary>A ball that the arm meets squarely flies off faster than one that it grazes.</summary>
    public bool Determine(Vector3 root, Vector3 hand, Vector3 ballPos, ref Vector3 ballVelocity)
    {
        float distance = AIControlUtil.DistanceToArm(root, hand, CAPSULE_RADIUS, ballPos);
        if (!Marking.IsBallExposed(character) || distance > CAPSULE_RADIUS)
        {
            return false;
        }

        Vector3 blow = VectorEx.LocalToWorldVector(
            character.state.yaw, movingForward ? new Vector3(0, 0, 5) : new Vector3(-5, 0, 2));
        ballVelocity = blow * (1 - (distance / CAPSULE_RADIUS));
        return true;
    }

    protected override void MakeSubGoal() => AddPlannedSubGoals(character.position);
}
