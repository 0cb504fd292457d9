using Category = Zanra.AICoreData.AIEvaluator;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>The wish to stay with one's man; a centre lets a centre go who strays far out.</summary>
public sealed class AIGoalEvaluator_Mark(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.Mark)
{
    public override bool AddGoal() => Push(new AIGoalMark());

    protected override double CalculateDesirability(Character character)
        => AIControlUtil.GetMyTarget(character) is { } target
            && ((character.gamePosition, target.gamePosition) != (GamePosition.C, GamePosition.C)
                || AIControlUtil.GetRimCharacterDistance(target) <= 6)
                ? 50
                : 0;
}
