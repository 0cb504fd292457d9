using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Jumps for the ball.</summary>
public sealed class AIGoalRebound() : StandingActionGoal(ID.Rebound)
{
    protected override void InvokeAction() => control.Rebound();

    protected override void Finally()
    {
        if (control.GetCharacterBehaviour() == ID.CharacterMove)
        {
            control.Stop();
        }
    }
}
