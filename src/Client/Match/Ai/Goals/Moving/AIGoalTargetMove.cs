using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>Goes up to another player. With the id -1 it waits for ever.</summary>
public sealed class AIGoalTargetMove(int targetId) : AIGoal
{
    protected override void InvokeAction() => Follows();

    protected override AIGOALSTATE OnGoalEvaluation()
    {
        if (targetId == -1 || Follows())
        {
            return INCOMPLETE;
        }

        if (AIControlUtil.GetTarget((uint)targetId) != null)
        {
            control.Stop();
        }

        return COMPLETE;
    }

    protected override void Finally() => control.Stop();

    /// <summary>False when the other is gone or has been reached.</summary>
    private bool Follows()
    {
        if (AIControlUtil.GetTarget((uint)targetId) is not { } target
            || AIControlUtil.CloseEnoughDefence(character, target))
        {
            return false;
        }

        control.MoveTarget(target.position);
        return true;
    }
}
