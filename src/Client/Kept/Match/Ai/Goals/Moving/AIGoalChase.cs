/*
 * Steers the character afresh at each evaluation towards where the attacker stands now, and fails
 * as soon as there is no attacker.
 */
using System.Numerics;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>Runs after the attacker who has the ball.</summary>
public sealed class AIGoalChase : AIGoal
{
    protected override AIGOALSTATE OnGoalEvaluation()
    {
        if (Character.GetAttacker() is not { } attacker)
        {
            return FAIL;
        }

        bool isThere = Vector3.Distance(character.position, attacker.position) < 1.5f;
        // Within 1.5 the target is his own position, so DoMove sets the stick to zero and he
        // stops.
        AISequenceFactory.DoMove(character, isThere ? character.position : attacker.position);
        return Until(isThere);
    }
}
