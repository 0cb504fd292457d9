/*
 * Gives 70 when a defender is in front, the player owns the ball and the ring is between 3 and 5
 * away; at exactly 3 or 5 it gives 0.
 */
using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to back a defender down.</summary>
public sealed class AIGoalEvaluator_PostUp(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.PostUp)
{
    public override bool AddGoal() => Push(new AIGoalPostUp());

    protected override double CalculateDesirability(Character character)
        => AIControlUtil.CheckFrontDepender(character) && Ball.Current.IsOwner(character.charID)
            && AIControlUtil.GetRimCharacterDistance(character) is > 3 and < 5
                ? 70
                : 0;
}
