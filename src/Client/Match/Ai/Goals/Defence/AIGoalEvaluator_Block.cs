using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to block a shot that is within reach.</summary>
public sealed class AIGoalEvaluator_Block(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.Block)
{
    public override bool AddGoal() => Push(new AIGoalBlock());

    protected override double CalculateDesirability(Character character)
        => !AIControlUtil.Blockable(self) ? 0 : AIControlUtil.GetRimCharacterDistance(character) <= 6 ? 100 : 25;
}
