using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The helper holds the ball, and the pupil takes it away.</summary>
public sealed class BasicTrainingSteal : BasicTrainingWithHelper
{
    public override ID charBehavID => ID.Steal;

    /// <summary>Counts that the user has got the ball, or has knocked it out of the helper's hands.</summary>
    public void ProgressTaskByUserSteal()
    {
        if (UserHasBall || (ball.state.charID == user?.charID
            && CharacterBehaviourEx.IsAction(ball.state.charBehaviour, CharacterState.ActionType.Steal)))
        {
            ProgressTask(isFailed: false, resetPosition: true);
        }
    }

    /// <summary>Turns the helper to the pupil once he has got the ball.</summary>
    public void OnPickupTransition()
    {
        if (HelperHasBall)
        {
            SetHelperPosition(helper!.position);
        }
    }

    protected override void ResetPositions() => BeginElsewhere();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetChances(user, CharacterStatuesEffect.DefaultMode.Winner);
    }
}
