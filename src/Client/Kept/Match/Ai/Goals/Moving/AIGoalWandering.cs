using System.Numerics;

namespace Zanra;

/// <summary>Goes anywhere, a guard anywhere behind the arc, and stands there for a moment.</summary>
public sealed class AIGoalWandering : AIGoal
{
    protected override void MakeSubGoal()
    {
        Vector3 destination = AIControlUtil.IsGuard(character)
            ? AIControlUtil.Get3PointArea()
            : AIControlUtil.RandomPosiiton();
        if (AIControlUtil.IsMovable(character, destination))
        {
            AddSubGoal(new AIGoalIdle(0.1f));
            AddSubGoal(new AIGoalMove(destination));
        }
        else
        {
            character.input.move = Vector3.Zero;
        }
    }
}
