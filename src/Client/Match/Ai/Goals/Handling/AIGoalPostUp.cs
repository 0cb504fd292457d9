/*
 * Posts up on entry. Once the two seconds are over, an evaluation adds the spin and raises level
 * to 1, and the next evaluation completes the goal.
 */
using Sideline;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>Backs toward the ring for two seconds, and then spins.</summary>
public sealed class AIGoalPostUp : AIGoal
{
    private readonly float delayTime = 2;
    /// <summary>
    /// Taken when the goal is built, not when it is entered.
    /// </summary>
    private readonly float startTime = now;
    private int level;

    protected override void InvokeAction() => control.PostUp();

    protected override AIGOALSTATE OnGoalEvaluation()
    {
        if (level != 0)
        {
            return COMPLETE;
        }

        if (now - startTime > delayTime)
        {
            AddSubGoal(new AIGoalPostSpin());
            level = 1;
        }

        return INCOMPLETE;
    }

    protected override void OnLeaveGoal() => control.OrNull()?.CancelPostup();
}
