using static Zanra.AIGoal.AIGOALSTATE;
using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>The opponents attack.</summary>
public sealed class AIStateDefence : AIGoal
{
    public override void Init(Character character)
    {
        base.Init(character);
        evaluators.AddRange(
            new AIGoalEvaluator_Steal(this), new AIGoalEvaluator_Block(this), new AIGoalEvaluator_DefStance(this),
            new AIGoalEvaluator_DefFaceup(this), new AIGoalEvaluator_Mark(this), new AIGoalEvaluator_KeepArea(this));
    }

    protected override AIGOALSTATE OnGoalEvaluation()
    {
        if (AIControlUtil.GetMyTarget(character) is not { } target)
        {
            return FAIL;
        }

        bool facesTheBall = AIControlUtil.IsBallOwner(Ball.Current, target.charID)
            && AIControlUtil.CheckFrontBallOffender(character);
        return facesTheBall && Force(Category.DefStance) ? INCOMPLETE : base.OnGoalEvaluation();
    }
}
