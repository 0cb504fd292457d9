using System.Numerics;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>Goes toward a point until the next two metres are no longer free.</summary>
public sealed class AIGoalMoveWithCheck(Vector3 targetPoint) : AIGoal
{
    private Vector3 offset;

    protected override void MakeSubGoal()
    {
        AddSubGoal(new AIGoalMove(targetPoint));
        offset = VectorEx.Normalize((targetPoint - character.position).YZero()) * 2;
    }

    protected override AIGOALSTATE OnSubGoalEvaluation()
    {
        if (AIControlUtil.IsMovable(character, character.position.YZero() + offset))
        {
            return INCOMPLETE;
        }

        control.Stop();
        return COMPLETE;
    }
}
