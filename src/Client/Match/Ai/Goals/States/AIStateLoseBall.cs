namespace Zanra;

/// <summary>The ball is loose.</summary>
public sealed class AIStateLoseBall : AIGoal
{
    public override void Init(Character character)
    {
        base.Init(character);
        if (!AIControlUtil.Is1On1)
        {
            evaluators.Add(new AIGoalEvaluator_Position(this));
        }

        evaluators.AddRange(new AIGoalEvaluator_Rebound(this), new AIGoalEvaluator_PickUp(this));
    }
}
