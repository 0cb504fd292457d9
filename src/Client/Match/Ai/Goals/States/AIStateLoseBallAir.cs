namespace Zanra;

/// <summary>The ball is in flight.</summary>
public sealed class AIStateLoseBallAir : AIGoal
{
    public override void Init(Character character)
    {
        base.Init(character);
        evaluators.Add(new AIGoalEvaluator_PreOccupyReboundPosition(this));
        if (!AIControlUtil.Is1On1)
        {
            evaluators.Add(new AIGoalEvaluator_Position(this));
        }

        evaluators.Add(new AIGoalEvaluator_BoxOut(this));
    }

    protected override void MakeSubGoal()
    {
        base.MakeSubGoal();
        LeaveDefstance();
    }
}
