using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>Runs to the holder of the ball and screens there; with no holder, where the player stands.</summary>
public sealed class AIGoalOffenceScreen : AIGoal
{
    private int level;

    public AIGoalOffenceScreen() => forceGoal = true;

    protected override void MakeSubGoal()
    {
        if (level == 0 && Ball.Current.owner is { } holder)
        {
            AddSubGoal(new AIGoalTargetMove((int)holder.charID));
        }

        level = Math.Max(level, 1);
    }

    protected override AIGOALSTATE OnGoalCompleted()
    {
        if (level != 1)
        {
            return COMPLETE;
        }

        AddSubGoal(new AIGoalScreen(1));
        level = 2;
        return INCOMPLETE;
    }
}
