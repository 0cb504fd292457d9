using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Spins past a defender, to the right.</summary>
public sealed class AIGoalSpinmove : AIGoal
{
    protected override void InvokeAction() => control.Spinmove(UserControl.SpinDirection.Right);

    protected override AIGOALSTATE OnGoalEvaluation() => While(ID.Spinmove);
}
