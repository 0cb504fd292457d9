namespace Zanra;

/// <summary>The player's team is about to attack.</summary>
public sealed class AIStateAttackReady : AIGoal
{
    public override void Init(Character character)
    {
        base.Init(character);
        evaluators.Add(new AIGoalEvaluator_Position(this));
    }
}
