using System.Numerics;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>Goes to a point for as long as the way is free; in spite of its name it has no time limit.</summary>
public sealed class AIGoalMoveTimeOut : AIGoal
{
    private readonly Vector3 target;

    public AIGoalMoveTimeOut(Vector3 target) => (this.target, goalName) = (target, nameof(AIGoalMove));

    protected override void InvokeAction() => control.MoveTarget(target);

    protected override AIGOALSTATE OnGoalEvaluation()
    {
        if (!AIControlUtil.IsMovable(character, target))
        {
            return FAIL;
        }

        if (!AIControlUtil.CloseEnough(character.position, target, 0.3f))
        {
            return INCOMPLETE;
        }

        character.input.move = Vector3.Zero;
        return COMPLETE;
    }

    protected override void Finally() => control.Stop();
}
