using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>The plan for a shot from near the ring, which is never thought over.</summary>
public sealed class AIGoalInsideShoot() : CourtMapGoal(CourtMapInfo.Inside)
{
    protected override AIGOALSTATE OnSubGoalEvaluation() => INCOMPLETE;
}
