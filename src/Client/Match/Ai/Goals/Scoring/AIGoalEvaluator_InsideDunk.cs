using System.Numerics;
using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to dunk, of a player who is running at the ring already.</summary>
public sealed class AIGoalEvaluator_InsideDunk(AIGoal ancestorGoal)
    : WeightedEvaluator(ancestorGoal, Category.InsideDunk)
{
    private const float DIRECTION_ANGLE = 90;

    public override bool AddGoal() => Push(new AIGoalDunk());

    public bool CanDunk()
    {
        Vector3 stick = self.input.move;
        if (stick.LengthSquared() < 0.1f
            || AIControlUtil.Angle(stick.YZero(), AIControlUtil.ToRim(self)) > Define.MOVE_DIRECTION_ANGLE)
        {
            return false;
        }

        float distance = AIControlUtil.GetRimCharacterDistance(self);
        return Define.IsInNearDunkDist(distance)
            || (!CharacterCollisionManager.CheckObstacleTowardToTarget(
                self, ancestorGoal.rim.Position, DIRECTION_ANGLE, 0.5f)
                && (Define.IsInMiddleDunkDist(distance) || Define.IsInFarDunkDist(distance)));
    }

    protected override double CalculateDesirability(Character character) => CanDunk() ? 100 : 0;
}
