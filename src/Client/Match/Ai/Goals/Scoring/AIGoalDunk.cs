using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Goes for a dunk and sees it through.</summary>
public sealed class AIGoalDunk : AIGoal
{
    protected override void InvokeAction() => control.Dunk();

    protected override AIGOALSTATE OnGoalEvaluation() => While(ID.Dunk);
}
