using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The wish to help a team-mate, which nobody has unless a script gives it to him.</summary>
public sealed class AIGoalEvaluator_HelpTeam(AIGoal ancestorGoal) : WeightedEvaluator(ancestorGoal, Category.HelpTeam)
{
    public override bool AddGoal()
    {
        lastEvaluationTime = AIGoal.now;
        return false;
    }

    protected override double CalculateDesirability(Character character) => 0;
}
