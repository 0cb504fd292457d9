namespace Zanra;

/// <summary>The opponents are about to attack.</summary>
public sealed class AIStateDefenceReady : AIGoal
{
    public override void Init(Character character)
    {
        base.Init(character);
        evaluators.Add(new AIGoalEvaluator_Mark(this));
    }
}
