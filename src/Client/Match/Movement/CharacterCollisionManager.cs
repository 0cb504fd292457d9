using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Finds out once a frame which players touch each other, and tells them.</summary>
[StepOrder(MatchStep.Contacts)]
public sealed class CharacterCollisionManager : Component
{
    public const float BOXOUT_COLLISION_SCALE = 1.8f;
    public const float DEFENCE_COLLISION_SCALE = 1f;
    public const float MOVE_COLLISION_SCALE = 1f;

    public void CharacterCollision() => throw new NotImplementedException();

    /// <summary>An opponent stands in the way to a point.</summary>
    public static bool CheckObstacleTowardToTarget(
        Character character, Vector3 targetPosition, float checkAngle, float withinPercent) => throw new NotImplementedException();
}
