using static Zanra.AIGoal.AIGOALSTATE;

namespace Zanra;

/// <summary>
/// Goes inside; at a defender in the way he spins, fakes and shoots. It lasts until its parent replaces it.
/// </summary>
public sealed class AIGoal1On1() : CourtMapGoal(CourtMapInfo.Inside)
{
    protected override AIGOALSTATE OnSubGoalEvaluation()
    {
        if (CheckCurrentSubGoal(nameof(AIGoalMove)) && AIControlUtil.CheckFrontDepender(character))
        {
            ClearSubGoals();
            AddSubGoal(new AIGoalJumpShoot());
            AddSubGoal(new AIGoalShootFake());
            AddSubGoal(new AIGoalSpinmove());
            subGoals[0].OnEnter(character);
        }

        return INCOMPLETE;
    }

    protected override AIGOALSTATE OnGoalEvaluation() => INCOMPLETE;
}
