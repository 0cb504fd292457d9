namespace Zanra;

/// <summary>Holds the stance for as long as the player's man stays in front of him.</summary>
public sealed class AIGoalDefStance : AIGoal
{
    protected override void InvokeAction()
    {
        if (AIControlUtil.GetMyTarget(character) is { } target)
        {
            control.Stop();
            control.DefStance(target.charID);
        }
    }

    protected override AIGOALSTATE OnGoalEvaluation() => Until(!Marking.IsForStance(character));

    protected override void OnLeaveGoal() => RunFree();
}
