namespace Zanra;

/// <summary>The plan for a dunk.</summary>
public sealed class AIGoalInsideDunk() : CourtMapGoal(CourtMapInfo.Inside);
