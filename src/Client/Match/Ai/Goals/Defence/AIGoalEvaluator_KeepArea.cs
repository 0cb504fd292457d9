using Category = Zanra.AICoreData.AIEvaluator;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>A centre's wish to stay near the ring while the other centre is away from it.</summary>
public sealed class AIGoalEvaluator_KeepArea(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.KeepArea)
{
    public override bool AddGoal() => Push(new AIGoalKeepArea());

    protected override double CalculateDesirability(Character character)
        => AIControlUtil.GetMyTarget(character) is { gamePosition: GamePosition.C } target
            && character.gamePosition == GamePosition.C
            && AIControlUtil.GetRimCharacterDistance(target) > AIConstant.INGAME_CENTER_MAX_DEFENSE_DISTANCE
                ? 60
                : 0;
}
