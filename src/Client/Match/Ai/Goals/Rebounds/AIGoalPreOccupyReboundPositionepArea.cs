using System.Numerics;

namespace Zanra;

/// <summary>Goes to the player's place for the rebound.</summary>
public sealed class AIGoalPreOccupyReboundPositionepArea(Vector3 targetPoint) : AIGoal
{
    protected override void MakeSubGoal() => AddSubGoal(new AIGoalMove(targetPoint));
}
