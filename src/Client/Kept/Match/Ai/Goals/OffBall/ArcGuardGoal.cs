using System.Numerics;
using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>
/// A guard at the arc, in two steps of one tick each: first he sets out; entered again with the ball he passes or
/// shoots.
/// </summary>
public abstract class ArcGuardGoal : AIGoal
{
    private int level = 1;

    protected abstract Vector3 FirstPlace();

    /// <summary>What follows the second move of a guard who has not got the ball.</summary>
    protected virtual void AddSecondPlay()
    {
    }

    protected override void MakeSubGoal()
    {
        if (level == 1)
        {
            AddSubGoal(new AIGoalMoveTimeOut(FirstPlace()));
        }
        else if (AIControlUtil.IsBallOwner(Ball.Current, character.charID))
        {
            AddSubGoal(AIControlUtil.CheckFrontDepender(character) ? new AIGoalChestPass(null) : new AIGoalJumpShoot());
        }
        else
        {
            AddSecondPlay();
            AddSubGoal(new AIGoalMoveTimeOut(AIControlUtil.GuardsPlace()));
        }
    }

    protected override AIGOALSTATE OnGoalEvaluation()
    {
        level = 2;
        return COMPLETE;
    }
}
