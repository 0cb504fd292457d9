using Category = Zanra.AICoreData.AIEvaluator;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>The wish to shoot from just behind the line in the corners.</summary>
public sealed class AIGoalEvaluator_3PtsShoot(AIGoal ancestorGoal)
    : WeightedEvaluator(ancestorGoal, Category.ThreePtsShoot)
{
    public override bool AddGoal() => Push(new AIGoalJumpShoot());

    protected override double CalculateDesirability(Character character)
        => Stage.Current.IsInsideThreePointLine(character.position)
            || AIControlUtil.GetRimCharacterDistance(character) >= 7
            || AIControlUtil.CheckFrontDepender(character) ? 0
            : AIControlUtil.IsGuard(character) ? 50
            : character.gamePosition == GamePosition.C ? 10
            : 20;
}
