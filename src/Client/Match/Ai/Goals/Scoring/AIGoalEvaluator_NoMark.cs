using Category = Zanra.AICoreData.AIEvaluator;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>The wish to shoot because nobody is near; big men feel it only under the ring.</summary>
public sealed class AIGoalEvaluator_NoMark(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.NoMark)
{
    public override bool AddGoal() => Push(new AIGoalJumpShoot());

    protected override double CalculateDesirability(Character character)
        => !AIControlUtil.Is1On1 && Ball.Current.IsOwner(character.charID)
            && AIControlUtil.GetRimCharacterDistance(character) <= 8
            && AIControlUtil.GetMinEnemyDistnace(character)
                >= character.aiControl.aiCoreData.aiParameter.nomarkShotRange
            && (character.gamePosition is not (GamePosition.C or GamePosition.PF)
                || AIControlUtil.IsCenterArea(character))
                ? 100
                : 0;
}
