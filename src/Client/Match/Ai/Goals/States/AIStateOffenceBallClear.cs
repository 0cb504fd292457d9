namespace Zanra;

/// <summary>A team-mate brings the ball out.</summary>
public sealed class AIStateOffenceBallClear : AIGoal
{
    public override void Init(Character character)
    {
        base.Init(character);
        evaluators.Add(new AIGoalEvaluator_Position(this));
    }
}
