using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Passing to and fro with the helper, who throws every ball back.</summary>
public sealed class BasicTrainingPass : BasicTrainingBehaviour
{
    /// <summary>Where the helper can stand.</summary>
    public Vector3[] helperPositions = [];
    public int helperIndex;

    public override ID charBehavID => ID.Pass;

    public override void OnExit()
    {
        SetBallPosition();
        base.OnExit();
    }

    /// <summary>Has the helper throw the ball back that he has got.</summary>
    public void PickupByHelper(int taskIndex)
    {
        if (!isCompleteTask(taskIndex))
        {
            BrainOf(helper)?.OnPass(user!);
        }
    }

    /// <summary>Counts a pass of the user's; one that is too long fails.</summary>
    public void ProgressTaskAsPassByUser(int taskIndex)
    {
        if (ball.state.charID != user?.charID)
        {
            return;
        }

        if (ball.state.IsLongPass())
        {
            Invoke(BasicTrainingEvents.OnFailed);
        }
        else
        {
            ProgressTask(isFailed: false, resetPosition: true);
        }
    }

    protected override void ResetPositions()
    {
        // Whoever has got the ball back is about to pass again.
        if (!UserHasBall)
        {
            base.ResetPositions();
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetBallPosition();
        SetHelperPosition(helperPositions[helperIndex], RimYaw(helperPositions[helperIndex]));
        Join(helper, isTheSame: true);
    }

    protected override void OnFrame() => PickupByHelper(0);
}
