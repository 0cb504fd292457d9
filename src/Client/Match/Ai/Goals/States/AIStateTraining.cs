namespace Zanra;

/// <summary>A training partner waits for the lesson's next command.</summary>
public sealed class AIStateTraining : AIGoal
{
    protected override void OnEnterGoal()
    {
        // With two of them he would go from one rest to the next, and let go of the stick each time.
        if (evaluators.Count == 0)
        {
            evaluators.Add(new AIGoalEvaluator_Idle(this));
        }
    }
}
