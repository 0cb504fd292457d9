/*
 * Rates a step of two metres toward the ring and, when drawn, pushes a move to its end. The rating
 * leaves the step in toRim, and AddGoal adds it to wherever the player stands by then, so a rating
 * has to come first.
 */
using System.Numerics;
using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to dribble two metres nearer to the ring.</summary>
public sealed class AIGoalEvaluator_Dribble(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.Dribble)
{
    private Vector3 toRim;

    public override bool AddGoal() => Push(new AIGoalMoveWithCheck(self.position.YZero() + toRim));

    protected override double CalculateDesirability(Character character)
    {
        if (AIControlUtil.GetRimCharacterDistance(character) < 2.5f)
        {
            return 0;
        }

        toRim = AIControlUtil.ToRim(character) * 2;
        return !AIControlUtil.IsMovable(character, character.position + toRim)
            ? 0
            : AIControlUtil.IsGuard(character) ? 10 : 30;
    }
}
