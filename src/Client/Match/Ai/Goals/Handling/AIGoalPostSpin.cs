namespace Zanra;

/// <summary>Spins out of the post.</summary>
public sealed class AIGoalPostSpin : AIGoal
{
    protected override void InvokeAction() => control.PostSpin();
}
