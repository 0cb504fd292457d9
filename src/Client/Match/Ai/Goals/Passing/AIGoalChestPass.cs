/*
 * Passes at its first evaluation and completes at once, whatever comes of the pass; a null target
 * names no receiver.
 */
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>Tries once to pass.</summary>
public sealed class AIGoalChestPass(Character? target) : AIGoal
{
    protected override AIGOALSTATE OnGoalEvaluation()
    {
        if (target == null)
        {
            control.Pass();
        }
        else
        {
            control.Pass(target);
        }

        return COMPLETE;
    }
}
