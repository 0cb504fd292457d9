namespace Zanra;

/// <summary>The opponents bring the ball out.</summary>
public sealed class AIStateDefenceBallClear : AIGoal
{
    public override void Init(Character character)
    {
        base.Init(character);
        evaluators.AddRange(
            new AIGoalEvaluator_Steal(this), new AIGoalEvaluator_Block(this), new AIGoalEvaluator_DefStance(this),
            new AIGoalEvaluator_Mark(this), new AIGoalEvaluator_KeepArea(this));
    }
}
