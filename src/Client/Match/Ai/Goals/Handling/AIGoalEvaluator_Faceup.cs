using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to face a defender and drive past him.</summary>
public sealed class AIGoalEvaluator_Faceup(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.BreakThrough)
{
    public override bool AddGoal() => Push(new AIGoalBreakThrough(RandomEx.Percent(50)));

    protected override double CalculateDesirability(Character character)
        => AIControlUtil.CheckFrontDepender(character) && AIControlUtil.IsFaceupPlace(character) ? 100 : 0.01f;
}
