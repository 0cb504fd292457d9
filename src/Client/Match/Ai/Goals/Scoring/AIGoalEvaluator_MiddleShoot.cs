using Category = Zanra.AICoreData.AIEvaluator;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>A forward's wish to shoot from inside the arc.</summary>
public sealed class AIGoalEvaluator_MiddleShoot(AIGoal ancestorGoal)
    : WeightedEvaluator(ancestorGoal, Category.MiddleShot)
{
    public override bool AddGoal() => Push(new AIGoalJumpShoot());

    protected override double CalculateDesirability(Character character)
        => !Stage.Current.IsInsideThreePointLine(character.position)
            || character.gamePosition is not (GamePosition.PF or GamePosition.SF) ? 0
            : AIControlUtil.IsNoMark(character) ? 50
            : 10;
}
