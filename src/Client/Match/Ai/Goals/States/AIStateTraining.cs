namespace Zanra;

/// <summary>A training partner waits for the lesson's next command.</summary>
public sealed class AIStateTraining : AIGoal
{
    protected override void OnEnterGoal() => evaluators.Add(new AIGoalEvaluator_Idle(this));
}
