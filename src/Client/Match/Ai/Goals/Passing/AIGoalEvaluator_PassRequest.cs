using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>A free player's wish to call for the ball, once in an attack.</summary>
public sealed class AIGoalEvaluator_PassRequest(AIGoal ancestorGoal)
    : WeightedEvaluator(ancestorGoal, Category.PassRequest)
{
    public override void InitParameter() => tryCount = 1;

    public override bool AddGoal()
    {
        tryCount = Math.Max(0, tryCount - 1);
        return Push(new AIGoalPassRequest());
    }

    protected override double CalculateDesirability(Character character)
        => tryCount != 0 && AIControlUtil.IsNoMark(character) ? 80 : 0;
}
