/*
 * Starts the screen on entry and ends it when more than playTime seconds have passed since then;
 * leaving cancels the input.
 */
using Sideline;

namespace Zanra;

/// <summary>Holds a screen for so many seconds.</summary>
public sealed class AIGoalScreen(float playTime) : AIGoal
{
    private float startTime;

    protected override void InvokeAction()
    {
        control.OffenceScreen();
        startTime = now;
    }

    protected override AIGOALSTATE OnGoalEvaluation() => Until(now - startTime > playTime);

    protected override void OnLeaveGoal()
    {
        control.OrNull()?.CancelInput();
        RunFree();
    }
}
