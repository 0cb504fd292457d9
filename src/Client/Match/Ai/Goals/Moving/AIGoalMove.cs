/*
 * Orders a walk to a point and watches it at each evaluation. InvokeAction records the starting
 * place and the time, against which arrival and progress are measured. Either end stops the
 * player, with COMPLETE on arrival and FAIL when he is stuck.
 */
using System.Numerics;
using Sideline;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>Goes to a point. It is over there or beyond it, and fails when the player does not get on.</summary>
public sealed class AIGoalMove(Vector3 target) : AIGoal
{
    private Vector3 startPos;
    private Vector3 oldPos;
    private float movingDistance;
    private float stuckCheckTime;

    protected override void InvokeAction()
    {
        DebugUI.Sphere($"{character.charID}", target, 0.1f, new Color(1, 0, 0));
        control.MoveTarget(target);
        startPos = oldPos = character.position;
        movingDistance = Vector3.Distance(startPos, target);
        stuckCheckTime = now;
    }

    protected override AIGOALSTATE OnGoalEvaluation()
    {
        if (control.moveTarget != target.YZero())
        {
            // Right after another order he takes none.
            control.MoveTarget(target);
        }

        // Having gone as far as the target was at the start also counts as arrival: with 5 metres
        // to go, standing 5 metres from startPos is enough, even beside the point.
        bool isThere = AIControlUtil.CloseEnough(character.position, target, 0.05f)
            || Vector3.Distance(startPos, character.position) >= movingDistance;
        if (!isThere && !IsStuck())
        {
            return INCOMPLETE;
        }

        control.Stop();
        return isThere ? COMPLETE : FAIL;
    }

    protected override void Finally() => DebugUI.RemoveSphere($"{character.charID}");

    private bool IsStuck()
    {
        // Between two samples the answer is no. Each sample then becomes the base of the next, so
        // only ground covered since the last one counts.
        if (now <= stuckCheckTime + GetAICoreData().aiParameter.stuckCheckInterval)
        {
            return false;
        }

        float covered = Vector3.Distance(oldPos, character.position);
        (stuckCheckTime, oldPos) = (now, character.position);
        return covered < 0.5f;
    }
}
