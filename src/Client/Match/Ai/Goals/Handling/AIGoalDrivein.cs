namespace Zanra;

/// <summary>Begins a drive to one side of the court.</summary>
public sealed class AIGoalDrivein(bool left) : AIGoal
{
    protected override void InvokeAction() => control.Drivein(left);
}
