/*
 * Orders the box-out on entry and cancels the input on leaving, so that the order ends with the
 * goal.
 */
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Boxes out.</summary>
public sealed class AIGoalBoxOut() : StandingActionGoal(ID.Boxout)
{
    protected override void InvokeAction() => control.Boxout();

    protected override void OnLeaveGoal() => control.OrNull()?.CancelInput();
}
