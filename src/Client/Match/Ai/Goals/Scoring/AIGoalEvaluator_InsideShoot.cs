using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to shoot from under the ring.</summary>
public sealed class AIGoalEvaluator_InsideShoot(AIGoal ancestorGoal)
    : WeightedEvaluator(ancestorGoal, Category.InsideShot)
{
    public override bool AddGoal() => Push(new AIGoalInsideShoot());

    protected override double CalculateDesirability(Character character)
        => AIControlUtil.GetRimCharacterDistance(character) >= 1.5f
            ? 0.1f
            : AIControlUtil.CheckFrontDepender(character) ? 10 : 90;
}
