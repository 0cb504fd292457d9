namespace Zanra;

/// <summary>Stands still until so many seconds after it was made.</summary>
public sealed class AIGoalIdle(float idleTime) : AIGoal
{
    private readonly float startTime = now;

    protected override void InvokeAction() => control.Stop();

    protected override AIGOALSTATE OnGoalEvaluation() => Until(now - startTime >= idleTime);
}
