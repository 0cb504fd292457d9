using static Zanra.AIGoal.AIGOALSTATE;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>The player has the ball and may attack.</summary>
public sealed class AIStateBall : AIGoal
{
    public override void Init(Character character)
    {
        base.Init(character);
        bool hasMates = !AIControlUtil.Is1On1;
        if (hasMates)
        {
            evaluators.Add(new AIGoalEvaluator_Pass(this));
        }

        evaluators.AddRange(
            new AIGoalEvaluator_Position(this), new AIGoalEvaluator_ShootFake(this),
            new AIGoalEvaluator_AttackTimeOut(this),
            new AIGoalEvaluator_Idle(this));
        if (character.gamePosition is GamePosition.C or GamePosition.PF or GamePosition.SF)
        {
            evaluators.Add(new AIGoalEvaluator_PostUp(this));
        }

        if (character.gamePosition == GamePosition.C && hasMates)
        {
            evaluators.Add(new AIGoalEvaluator_CenterAreaPlay(this));
        }

        if (character.virtualGamePosition is GamePosition.SF or GamePosition.PG)
        {
            evaluators.Add(new AIGoalEvaluator_Faceup(this));
        }

        evaluators.AddRange(
            new AIGoalEvaluator_InsideDunk(this), new AIGoalEvaluator_Layup(this), new AIGoalEvaluator_NoMark(this),
            new AIGoalEvaluator_Dribble(this), new AIGoalEvaluator_InsideShoot(this),
            new AIGoalEvaluator_3PtsShoot(this),
            new AIGoalEvaluator_MiddleShoot(this), new AIGoalEvaluateDodge(this));
    }

    protected override AIGOALSTATE OnGoalEvaluation()
        => AIControlUtil.ProcessPass(character, control) ? COMPLETE : base.OnGoalEvaluation();
}
