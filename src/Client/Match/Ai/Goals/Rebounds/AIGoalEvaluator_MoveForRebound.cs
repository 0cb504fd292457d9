using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to be where a miss will come down.</summary>
public sealed class AIGoalEvaluator_MoveForRebound(AIGoal ancestorGoal)
    : AIGoalEvaluator(ancestorGoal, Category.MoveForRebound)
{
    public override bool AddGoal()
        => AIGoalEvaluator_Rebound.ReboundPoint() is { } point && !AIControlUtil.CloseEnough(self.position, point, 0.3f)
            && Push(new AIGoalMove(point));

    protected override double CalculateDesirability(Character character) => 100;
}
