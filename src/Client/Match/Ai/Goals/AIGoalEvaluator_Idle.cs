using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The faint wish, always there, to do nothing for a second.</summary>
public sealed class AIGoalEvaluator_Idle(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.Idle)
{
    public override bool AddGoal() => Push(new AIGoalIdle(1));

    protected override double CalculateDesirability(Character character) => 1;
}
