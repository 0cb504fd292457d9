using System.Numerics;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>Goes to a place, and gives up when he finds the way barred; he looks once a second.</summary>
public sealed class AIGoalPosition(Vector3 targetPoint) : AIGoal
{
    private float startTime = now;

    protected override void MakeSubGoal() => AddSubGoal(new AIGoalMove(targetPoint));

    protected override AIGOALSTATE OnSubGoalEvaluation()
    {
        if (now - startTime <= 1)
        {
            return INCOMPLETE;
        }

        startTime = now;
        if (AIControlUtil.IsMovable(character, targetPoint) || AIControlUtil.CanStepToward(character, targetPoint, 2))
        {
            return INCOMPLETE;
        }

        control.Stop();
        return COMPLETE;
    }
}
