using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to fake a shot at a defender, while the dribble is still to come.</summary>
public sealed class AIGoalEvaluator_ShootFake(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.ShootFake)
{
    public override bool AddGoal() => Push(new AIGoalShootFake());

    protected override double CalculateDesirability(Character character)
        => AIControlUtil.IsBallOwner(Ball.Current, character.charID)
            && !AIControlUtil.HasDribbled(character) && AIControlUtil.CheckFrontDepender(character)
                ? 70
                : 0;
}
