namespace Zanra;

/// <summary>Stands for a second, and then passes.</summary>
public sealed class AIGoalPass(Character? target) : AIGoal
{
    protected override void MakeSubGoal()
    {
        AddSubGoal(new AIGoalChestPass(target));
        AddSubGoal(new AIGoalIdle(1));
    }
}
