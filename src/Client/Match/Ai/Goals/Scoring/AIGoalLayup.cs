using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Goes for a layup and sees it through.</summary>
public sealed class AIGoalLayup : AIGoal
{
    protected override void InvokeAction() => control.Layup();

    protected override AIGOALSTATE OnGoalEvaluation() => While(ID.Layup);
}
