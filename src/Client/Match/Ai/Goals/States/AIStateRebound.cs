using static Zanra.AIGoal.AIGOALSTATE;
using Category = Zanra.AICoreData.AIEvaluator;
using GamePosition = Zanra.Character.GamePosition;

namespace Zanra;

/// <summary>A miss comes off the ring.</summary>
public sealed class AIStateRebound : AIGoal
{
    public override void Init(Character character)
    {
        base.Init(character);
        evaluators.AddRange(new AIGoalEvaluator_Rebound(this), new AIGoalEvaluator_MoveForRebound(this));
        if (!AIControlUtil.Is1On1 && character.virtualGamePosition is GamePosition.PG or GamePosition.SG)
        {
            evaluators.Add(new AIGoalEvaluator_Position(this));
        }
    }

    protected override void OnEnterGoal()
    {
        control.Stop();
        LeaveDefstance();
    }

    protected override AIGOALSTATE OnGoalEvaluation()
        => AIGoalEvaluator_Rebound.ReboundPoint() is { } point
            && VectorEx.DistanceYZero(character.position, point) <= character.table?.legacyStat?.reboundHandRange
            && Force(Category.Rebound)
                ? INCOMPLETE
                : base.OnGoalEvaluation();
}
