using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to take the stance in front of one's man near the ring.</summary>
public sealed class AIGoalEvaluator_DefStance(AIGoal ancestorGoal) : AIGoalEvaluator(ancestorGoal, Category.DefStance)
{
    public override bool AddGoal() => Push(new AIGoalDefStance());

    protected override double CalculateDesirability(Character character) => Marking.IsForStance(character) ? 90 : 0;
}
