using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to shoot because a clock is running out.</summary>
public sealed class AIGoalEvaluator_AttackTimeOut(AIGoal ancestorGoal)
    : AIGoalEvaluator(ancestorGoal, Category.TimeOutAttack)
{
    public override bool AddGoal() => Push(new AIGoalJumpShoot());

    protected override double CalculateDesirability(Character character)
        => GameManager.Current.state is { matchRemainTime: < 2 } or { attackRemainTime: < 2 } ? 100 : 0;
}
