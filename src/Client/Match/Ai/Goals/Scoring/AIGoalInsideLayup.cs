namespace Zanra;

/// <summary>The plan for a layup.</summary>
public sealed class AIGoalInsideLayup() : CourtMapGoal(CourtMapInfo.Inside);
