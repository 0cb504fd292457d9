using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The slight wish, always there, to run along one of the drawn paths.</summary>
public sealed class AIGoalEvaluator_WayPointMove(AIGoal ancestorGoal)
    : AIGoalEvaluator(ancestorGoal, Category.WayPointMove)
{
    public override bool AddGoal()
        => AIPath.FindPath(self.position, AIPath.Anywhere) is { } wayPoints
            && Push(new AIGoalWayPointMove([.. wayPoints]));

    protected override double CalculateDesirability(Character character) => 10;
}
