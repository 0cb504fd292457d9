using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>An evaluator whose wish is scaled by how much the player's model likes this kind of play.</summary>
public abstract class WeightedEvaluator(AIGoal ancestorGoal, Category category)
    : AIGoalEvaluator(ancestorGoal, category)
{
    public override double GetDesirability(Character character)
        => CalculateDesirability(character) * character.aiControl.aiCoreData[evaluatorCategory].prob / 100;
}
