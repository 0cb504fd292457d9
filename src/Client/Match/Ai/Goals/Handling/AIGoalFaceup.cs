namespace Zanra;

/// <summary>Faces the defender. The delay counts from the beginning of each tick, so that one tick ends it.</summary>
public sealed class AIGoalFaceup(float delayTime) : AIGoal
{
    protected override void InvokeAction() => control.Faceup();

    protected override AIGOALSTATE OnGoalEvaluation() => Until(timeAfterStart + delayTime > now);
}
