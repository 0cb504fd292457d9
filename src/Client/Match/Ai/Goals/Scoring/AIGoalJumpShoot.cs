namespace Zanra;

/// <summary>Shoots from where the player stands.</summary>
public sealed class AIGoalJumpShoot : AIGoal
{
    protected override void InvokeAction() => control.Shoot();
}
