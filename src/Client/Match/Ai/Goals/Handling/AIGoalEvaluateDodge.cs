using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to get away from a defender, out behind the arc.</summary>
public sealed class AIGoalEvaluateDodge(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.Dodge)
{
    public override bool AddGoal() => Push(new AIGoalDynamicMove(AIControlUtil.GuardsPlace()));

    protected override double CalculateDesirability(Character character)
        => AIControlUtil.CheckFrontDepender(character) ? AIConstant.BALL_TECH_PROB : 1;
}
