using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>A step of a plan that presses nothing and is over at once.</summary>
public sealed class AIGoalStepBack : AIGoal
{
    protected override AIGOALSTATE OnSubGoalEvaluation() => INCOMPLETE;
}
