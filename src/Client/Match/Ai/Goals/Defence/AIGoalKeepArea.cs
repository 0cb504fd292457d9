/*
 * GoesToKeep both tests whether the player has arrived and, if not, orders the run. InvokeAction
 * calls it once to set off, and OnGoalEvaluation repeats it at intervals so that the run follows
 * the man, until the player has arrived or has no man.
 */
using System.Numerics;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>Goes to the edge of the centre's area, on the line from the ring to the player's man.</summary>
public sealed class AIGoalKeepArea : AIGoal
{
    private float startTime = now;

    protected override void InvokeAction()
    {
        if (AIControlUtil.GetMyTarget(character) is { } target && !GoesToKeep(target))
        {
            control.MoveDir(Vector3.Zero);
        }
    }

    protected override AIGOALSTATE OnGoalEvaluation()
    {
        if (AIControlUtil.GetMyTarget(character) is not { } target)
        {
            return COMPLETE;
        }

        // Re-aims only after more than updateTick, 0.2 by default: with startTime 10.0, a tick at
        // 10.1 just waits, and one at 10.25 aims again and restarts the interval.
        if (now - startTime <= updateTick)
        {
            return INCOMPLETE;
        }

        startTime = now;
        if (GoesToKeep(target))
        {
            return INCOMPLETE;
        }

        control.Stop();
        AIControlUtil.FaceToAttacker(character, target);
        return COMPLETE;
    }

    /// <summary>
    /// Called from OnDestroy and not from OnLeave, so an ordinary change of goal does not pass
    /// through here.
    /// </summary>
    protected override void Finally()
    {
        control.Stop();
        LeaveDefstance();
    }

    /// <summary>False when the player is there.</summary>
    private bool GoesToKeep(Character target)
    {
        // ToRim leads from the man to the ring, so subtracting it goes from the ring out towards
        // him.
        Vector3 point = AIControlUtil.Rim
            - (AIControlUtil.ToRim(target) * (AIConstant.INGAME_CENTER_MAX_DEFENSE_DISTANCE - target.radius));
        if (AIControlUtil.CloseEnough(character.position, point, 0.3f))
        {
            return false;
        }

        control.MoveTarget(point);
        return true;
    }
}
