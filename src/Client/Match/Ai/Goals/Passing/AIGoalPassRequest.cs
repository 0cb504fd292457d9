namespace Zanra;

/// <summary>Calls for the ball.</summary>
public sealed class AIGoalPassRequest : AIGoal
{
    protected override void InvokeAction() => control.PassRequest();
}
