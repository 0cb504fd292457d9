namespace Zanra;

/// <summary>The plan for a shot from mid range.</summary>
public sealed class AIGoalMiddleShoot() : CourtMapGoal(CourtMapInfo.Middle);
