using System.Numerics;
using Sideline;
using static Zanra.AIGoal.AIGOALSTATE;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Runs after the ball until somebody has it; a guard dives when it is near and low.</summary>
public sealed class AIGoalPickUp : AIGoal
{
    private static Ball ball => Ball.Current;

    private bool dives => AIControlUtil.IsGuard(character) && DetermineDivingCatch();

    public bool DetermineDivingCatch()
        => character.IsContainZanraBehaviour(ID.Divingcatch)
            && Vector3.Distance(character.position, ball.position.YZero()) < 2
            && ball.position.Y < 1 && ball.Transform.Forward.Y < 0;

    protected override void MakeSubGoal()
        => AddSubGoal(dives ? new AIGoalDivingCatch() : new AIGoalMove(ball.position.YZero()));

    protected override AIGOALSTATE OnSubGoalEvaluation()
    {
        if (dives && !CheckCurrentSubGoal(nameof(ID.Divingcatch)))
        {
            ClearSubGoals();
            AddSubGoal(new AIGoalDivingCatch());
        }

        return INCOMPLETE;
    }

    protected override AIGOALSTATE OnGoalCompleted()
    {
        if (ball.owner != null || AIControlUtil.CloseEnough(ball.position, character.position, 0.3f))
        {
            return COMPLETE;
        }

        AddSubGoal(new AIGoalMove(ball.position.YZero()));
        return INCOMPLETE;
    }
}
