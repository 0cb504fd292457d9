/*
 * Rates going to a place that suits the player and, when drawn, pushes an AIGoalPosition to it.
 * The rating chooses the place and keeps it in targetPosition for the first AddGoal. The weight
 * depends on the AI's state, on who has the ball and on how free the way is.
 */
using System.Numerics;
using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to go where players of this one's position belong.</summary>
public sealed class AIGoalEvaluator_Position(AIGoal ancestorGoal) : AIGoalEvaluator(ancestorGoal, Category.Position)
{
    private Vector3 targetPosition;

    /// <summary>From the second time on the player goes to another place than the one that was rated.</summary>
    private bool targetPointChanged;

    public override bool AddGoal()
    {
        if (targetPointChanged)
        {
            targetPosition = AIControlUtil.GetSutablePosition(self);
        }

        targetPointChanged = true;
        return Push(new AIGoalPosition(targetPosition));
    }

    protected override double CalculateDesirability(Character character)
    {
        targetPosition = AIControlUtil.GetSutablePosition(self);
        bool isGuard = AIControlUtil.IsGuard(character);
        // The first arm that fits wins, so a player less than 1 from his place gets 1 in any
        // state. With the way free, a player without the ball gets 60, a guard with it 10 and
        // another holder 30. With the way barred, 6 means that not even a short step is possible;
        // otherwise a guard gets 5 and others 20.
        return character.aiControl.current switch
        {
            _ when VectorEx.DistanceYZero(character.position, targetPosition) < 1 => 1,
            AIStateLoseBallAir when !AIControlUtil.Is1On1 => CalculateDesirability_LoseBallAir(character),
            AIStateLoseBall when !AIControlUtil.Is1On1 => CalculateDesirability_LoseBall(character),
            _ when AIControlUtil.IsMovable(character, targetPosition)
                => !AIControlUtil.IsBallOwner(Ball.Current, character.charID) ? 60 : isGuard ? 10 : 30,
            _ => !AIControlUtil.CanStepToward(character, targetPosition, 1) ? 6 : isGuard ? 5 : 20,
        };
    }

    /// <summary>A guard leaves the rebound to a bigger team-mate.</summary>
    private static double CalculateDesirability_LoseBallAir(Character character)
        => AIControlUtil.IsGuard(character) && !Character.GetAllByTeam(character.team).TrueForAll(AIControlUtil.IsGuard)
            ? 100
            : 0;

    /// <summary>
    /// Only a player more than 4 from the ball wishes to take his position; a nearer one gets 0.
    /// </summary>
    private static double CalculateDesirability_LoseBall(Character character)
        => VectorEx.DistanceYZero(character.position, Ball.Current.position) > 4 ? 30 : 0;
}
