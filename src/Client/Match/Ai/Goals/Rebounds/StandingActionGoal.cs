using System.Numerics;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>Does one action to its end and lets the stick go.</summary>
public abstract class StandingActionGoal(CharacterBehaviour.ID action) : AIGoal
{
    protected override AIGOALSTATE OnGoalEvaluation()
    {
        AIGOALSTATE result = While(action);
        if (result == COMPLETE)
        {
            character.input.move = Vector3.Zero;
        }

        return result;
    }
}
