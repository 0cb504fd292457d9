using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The helper throws the ball in and then defends; the pupil has to drive past him without a touch.</summary>
public sealed class BasicTrainingDrivein : BasicTrainingWithHelper
{
    public override ID charBehavID => ID.Drivein;

    protected override bool ignoreResetPosition => true;

    /// <summary>Has the helper throw the ball to the pupil.</summary>
    public void PassToUser()
    {
        if (HelperHasBall)
        {
            Join(helper, isTheSame: true);
            BrainOf(helper)?.OnPass(user!);
            helperMode = HelperMode.Stay;
        }
    }

    /// <summary>Fails an attempt that ended otherwise, and begins anew.</summary>
    /// <param name="goalIn">The pupil has scored instead.</param>
    public void ProgressFailure(bool goalIn)
    {
        if (goalIn || HelperHasBall)
        {
            ProgressTask(isFailed: true, resetPosition: true);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        user?.skill.ProcessZanraTransition(ID.CharacterMove, false);
    }
}
