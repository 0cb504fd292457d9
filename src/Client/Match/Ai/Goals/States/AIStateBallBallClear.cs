using Sideline;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>The player has the ball and must bring it out behind the arc.</summary>
public sealed class AIStateBallBallClear : AIGoal
{
    public override void Init(Character character)
    {
        base.Init(character);
        evaluators.AddRange(new AIGoalEvaluator_BallClear(this), new AIGoalEvaluator_Pass(this));
    }

    protected override void OnEnterGoal() => control.OrNull()?.CancelInput();

    protected override AIGOALSTATE OnGoalEvaluation()
        => AIControlUtil.ProcessPass(character, control) ? COMPLETE : base.OnGoalEvaluation();
}
