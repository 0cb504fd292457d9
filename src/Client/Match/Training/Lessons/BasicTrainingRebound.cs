using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The helper counts down and misses; the pupil has to take the ball out of the air.</summary>
public sealed class BasicTrainingRebound : BasicTrainingBehaviour
{
    private const float SHOOT_TIME = 3;
    private const float WAITING_TIME = 3;

    /// <summary>Where the helper can stand.</summary>
    public Vector3[] helperPositions = [];
    public int helperIndex;

    /// <summary>The flight that each of his shots takes; any if none is named.</summary>
    public string fixedBallAnimtionName = "";

    private float elapsedTime;
    private float waitingTime;

    /// <summary>His shot is on its way, and nobody has got the ball yet.</summary>
    private bool wasShoot;

    public override ID charBehavID => ID.Rebound;

    private static AnimationContainer Flights => GameManager.Current.animationContainer;

    private bool HelperHasBall => helper is { } shooter && ball.owner == shooter;

    /// <summary>Counts a ball that the user has taken out of the air.</summary>
    public void GetAsRebound()
    {
        if (ball.owner is { } owner && owner == user && owner.state.behaviour == ID.Rebound)
        {
            helperMode = HelperMode.Stay;
            wasShoot = false;
            ProgressTask(isFailed: false, resetPosition: true);
        }
    }

    /// <summary>Fails an attempt whose ball the user has picked up from the floor.</summary>
    public void PickupByUser()
    {
        if (ball.owner is { } owner && owner == user && owner.state.behaviour is ID.Pickup or ID.CharacterMove)
        {
            helperMode = HelperMode.Stay;
            FailShot();
        }
    }

    /// <summary>Fails an attempt whose ball the helper has got back.</summary>
    public void PickupByHelper(int taskIndex)
    {
        if (state.behaviour != GameBehaviour.ID.Playing)
        {
            helperMode = HelperMode.Stay;
        }
        else if (HelperHasBall && helperMode is HelperMode.Stay or HelperMode.Pickup && !isCompleteTask(taskIndex))
        {
            helperMode = HelperMode.Move;
            FailShot();
        }
    }

    /// <summary>Has the helper fetch the ball.</summary>
    public void CollectBallByHelper()
    {
        helperMode = HelperMode.Pickup;
        BrainOf(helper)?.OnPickup();
    }

    public override void ProgressTask(bool isFailed, bool resetPosition)
    {
        ShowCountdown(false);
        base.ProgressTask(isFailed, resetPosition);
    }

    public override void OnAnimEnd(string curAnimStateName)
    {
        if (wasShoot && ball.state.behaviour != BallBehaviour.ID.OWNED
            && curAnimStateName.Contains("rebound", StringComparison.OrdinalIgnoreCase))
        {
            FailShot();
        }
    }

    public override void OnExit()
    {
        ShowCountdown(false);
        Flights.EnableBallAnimFind();
        (elapsedTime, waitingTime, wasShoot) = (0, 0, false);
        base.OnExit();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        helperMode = HelperMode.Stay;
        Vector3 place = helperPositions[helperIndex];
        SetHelperPosition(place, RimYaw(place));
        SetBallPosition(place);
        SetChances(helper, CharacterStatuesEffect.DefaultMode.Loser);
        HangCountdown(helper);
        if (fixedBallAnimtionName.Length > 0)
        {
            Flights.DisableBallAnimFind(fixedBallAnimtionName);
        }
    }

    protected override void OnFrame()
    {
        if (helperMode == HelperMode.ShootReady)
        {
            CountDownToShot();
        }
        else if (HelperHasBall && !wasShoot)
        {
            waitingTime += Time.Delta;
            if (waitingTime >= WAITING_TIME)
            {
                waitingTime = 0;
                helperMode = HelperMode.ShootReady;
                helper!.Reset(helper.position, RimYaw(helper.position));
            }
        }
    }

    private void CountDownToShot()
    {
        elapsedTime += Time.Delta;
        ShowCountdown(SHOOT_TIME - elapsedTime);
        if (elapsedTime >= SHOOT_TIME)
        {
            elapsedTime = 0;
            BrainOf(helper)?.OnShot();
            helperMode = HelperMode.Stay;
            wasShoot = true;
            ShowCountdown(false);
        }
    }

    private void FailShot()
    {
        if (wasShoot)
        {
            wasShoot = false;
            Invoke(BasicTrainingEvents.OnFailed);
        }
    }
}
