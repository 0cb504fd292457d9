/*
 * Rates fetching the ball by the player's distance to it compared with that of his team, and
 * pushes an AIGoalPickUp when drawn.
 */
using System.Numerics;
using Category = Zanra.AICoreData.AIEvaluator;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>The wish to fetch a loose ball, strongest in who is nearest of his team.</summary>
public sealed class AIGoalEvaluator_PickUp(AIGoal ancestorGoal) : AIGoalEvaluator(ancestorGoal, Category.Pickup)
{
    public override bool AddGoal() => Push(new AIGoalPickUp());

    protected override double CalculateDesirability(Character character)
    {
        Vector3 ball = Ball.Current.position.YZero();
        Character? nearest = Character.GetAllByTeam(character.team)
            .MinBy(member => VectorEx.DistanceYZero(member.position, ball));
        // The order matters: a C who is nearest gets 88, but any other C gets 10, even at 3 from
        // the ball, where another player would get 80.
        return nearest == character ? 88
            : self.gamePosition == GamePosition.C ? 10
            : Vector3.Distance(character.position, ball) <= 4 ? 80
            : AIControlUtil.GetMinBallCharacterDistance() <= 4 ? 2
            : 32;
    }
}
