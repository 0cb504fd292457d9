namespace Zanra;

/// <summary>The plan for a shot from behind the arc.</summary>
public sealed class AIGoal3PtsShoot() : CourtMapGoal(CourtMapInfo.ThreePoints);
