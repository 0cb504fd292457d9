using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>A team-mate has the ball.</summary>
public sealed class AIStateOffence : AIGoal
{
    public override void Init(Character character)
    {
        base.Init(character);
        evaluators.Add(new AIGoalEvaluator_Position(this));
        if (character.gamePosition is GamePosition.SF or GamePosition.PF)
        {
            evaluators.AddRange(new AIGoalEvaluator_WayPointMove(this), new AIGoalEvaluator_Screen(this));
        }

        evaluators.Add(new AIGoalEvaluator_PassRequest(this));
        if (AIControlUtil.IsGuard(character))
        {
            evaluators.Add(new AIGoalEvaluator_ThreeLineMoving(this));
        }
    }
}
