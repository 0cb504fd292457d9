/*
 * Gives 100 to a C less than 2 from the ring and 0 to anybody else, and pushes an AIGoalBoxOut
 * when drawn.
 */
using Category = Zanra.AICoreData.AIEvaluator;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>A centre's wish to box out under the ring.</summary>
public sealed class AIGoalEvaluator_BoxOut(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.BoxOut)
{
    public override bool AddGoal() => Push(new AIGoalBoxOut());

    protected override double CalculateDesirability(Character character)
        => character.gamePosition == GamePosition.C && AIControlUtil.GetRimCharacterDistance(character) < 2 ? 100 : 0;
}
