using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The pupil has to take the helper's miss out of the air.</summary>
public sealed class BasicTrainingRebound : BasicTrainingHelperShot
{
    private const float WAITING_TIME = 3;

    /// <summary>The flight that each of his shots takes; any if none is named.</summary>
    public string fixedBallAnimtionName = "";

    private float waitingTime;

    public override ID charBehavID => ID.Rebound;

    private static AnimationContainer Flights => GameManager.Current.animationContainer;

    /// <summary>Counts a ball that the user has taken out of the air.</summary>
    public void GetAsRebound()
    {
        if (UserHasBall && user!.state.behaviour == ID.Rebound)
        {
            helperMode = HelperMode.Stay;
            wasShoot = false;
            ProgressTask(isFailed: false, resetPosition: true);
        }
    }

    /// <summary>Fails an attempt whose ball the user has picked up from the floor.</summary>
    public override void PickupByUser(string key)
    {
        if (UserHasBall && wasShoot && user!.state.behaviour is ID.Pickup or ID.CharacterMove)
        {
            helperMode = HelperMode.Stay;
            FailShot();
        }
        else if (user is { state.behaviour: not ID.Rebound })
        {
            base.PickupByUser(key);
        }
    }

    /// <summary>Fails an attempt whose ball the helper has got back.</summary>
    public void PickupByHelper(int taskIndex)
    {
        if (state.behaviour != GameBehaviour.ID.Playing)
        {
            helperMode = HelperMode.Stay;
            wasShoot = false;
        }
        else if (HelperHasBall && helperMode is HelperMode.Stay or HelperMode.Pickup && !isCompleteTask(taskIndex))
        {
            helperMode = HelperMode.Move;
            FailShot();
        }
    }

    public override void OnAnimEnd(string curAnimStateName)
    {
        if (ball.state.behaviour != BallBehaviour.ID.OWNED
            && curAnimStateName.Contains("rebound", StringComparison.OrdinalIgnoreCase))
        {
            FailShot();
        }
    }

    public override void OnExit()
    {
        Flights.EnableBallAnimFind();
        waitingTime = 0;
        base.OnExit();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (fixedBallAnimtionName.Length > 0)
        {
            Flights.DisableBallAnimFind(fixedBallAnimtionName);
        }
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (HelperHasBall && helperMode != HelperMode.ShootReady && !wasShoot)
        {
            waitingTime += Time.Delta;
            if (waitingTime >= WAITING_TIME)
            {
                waitingTime = 0;
                GetReadyToShoot();
            }
        }
    }
}
