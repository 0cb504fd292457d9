using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The helper throws the ball in and then defends; the pupil has to drive past him without a touch.</summary>
public sealed class BasicTrainingDrivein : BasicTrainingWithHelper
{
    public override ID charBehavID => ID.Drivein;

    protected override bool ignoreResetPosition => true;

    /// <summary>Has the helper, if he has the ball, throw it to the pupil.</summary>
    public void PassToUser()
    {
        if (HelperHasBall)
        {
            if (helper!.team != user!.team)
            {
                Join(helper, isTheSame: true);
            }

            BrainOf(helper)?.OnPass(user);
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

    protected override void OnFrame()
    {
        PassToUser();

        // Not while his pass is on its way: the pupil needs the time.
        if (HelperHasBall || UserHasBall || ball.IsLooseBall())
        {
            StartFollowing();
        }
    }
}
