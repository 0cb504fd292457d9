namespace Zanra;

/// <summary>The match is over.</summary>
public sealed class AIStateMatchResult : AIGoal
{
    protected override void OnEnterGoal() => control.Stop();
}
