namespace Zanra;

/// <summary>Between two plays: the player leaves whatever stance he is in.</summary>
public sealed class AIStateIdle : AIGoal
{
    protected override void InvokeAction() => RunFree();
}
