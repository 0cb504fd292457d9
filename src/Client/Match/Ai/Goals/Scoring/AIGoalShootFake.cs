using static Zanra.AIGoal.AIGOALSTATE;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Fakes a shot, if there is a defender to fool.</summary>
public sealed class AIGoalShootFake : AIGoal
{
    private bool isNeed = true;

    protected override void InvokeAction()
    {
        if (AIControlUtil.CheckFrontDepender(character))
        {
            control.ShootFake();
        }
        else
        {
            isNeed = false;
        }
    }

    protected override AIGOALSTATE OnGoalEvaluation() => isNeed ? While(ID.Shoot) : COMPLETE;
}
