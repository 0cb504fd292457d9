using Sideline;

namespace Zanra;

/// <summary>A lesson in which the helper counts down over his head, shoots and misses.</summary>
public abstract class BasicTrainingHelperShot : BasicTrainingWithHelper
{
    private const float SHOOT_TIME = 3;
    private const string Beep = "countdown_beep_1";

    private float elapsedTime;

    /// <summary>His shot is on its way, and nobody has got the ball yet.</summary>
    protected bool wasShoot;

    public override void ProgressTask(bool isFailed, bool resetPosition)
    {
        ShowCountdown(false);
        base.ProgressTask(isFailed, resetPosition);
    }

    public override void OnExit()
    {
        ShowCountdown(false);
        (elapsedTime, wasShoot) = (0, false);
        base.OnExit();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetChances(helper, CharacterStatuesEffect.DefaultMode.Loser);
        if (uiController is { } screen && helper?.ui is { } name)
        {
            screen.countdown.MoveUnder(name.Object);
            screen.countdown.Transform.Reset();
            screen.countdown.Transform.LocalPosition = screen.offset;
            screen.countdown.Active = false;
        }
    }

    protected override void OnFrame()
    {
        if (HelperHasBall)
        {
            if (helperMode == HelperMode.ShootReady)
            {
                CountDownToShot();
            }

            return;
        }

        if (helperMode == HelperMode.ShootReady)
        {
            // Unless it was stolen from him before.
            wasShoot = ball.state.behaviour == BallBehaviour.ID.SHOOT;
            helperMode = HelperMode.Stay;
            elapsedTime = 0;
            ShowCountdown(false);
        }

        base.OnFrame();
    }

    /// <summary>Has the helper turn to the ring and begin to count.</summary>
    protected void GetReadyToShoot()
    {
        helperMode = HelperMode.ShootReady;
        helper?.Reset(helper.position, RimYaw(helper.position));
    }

    /// <summary>The shot has got past the pupil: a failed attempt, but only once.</summary>
    protected void FailShot()
    {
        if (wasShoot)
        {
            wasShoot = false;
            Invoke(BasicTrainingEvents.OnFailed);
        }
    }

    private void CountDownToShot()
    {
        elapsedTime += Time.Delta;
        if (elapsedTime < SHOOT_TIME)
        {
            ShowSecondsLeft(SHOOT_TIME - elapsedTime);
        }
        else
        {
            ShowCountdown(false);
            BrainOf(helper)?.OnShot();
        }
    }

    private static void ShowCountdown(bool value) => uiController?.countdown.Active = value;

    private static void ShowSecondsLeft(float secondsLeft)
    {
        ShowCountdown(true);
        int seconds = (int)MathF.Ceiling(secondsLeft);
        if (seconds > 0 && uiController?.countdownText is { } text && text.Text != $"{seconds}")
        {
            text.Text = $"{seconds}";
            Sound.Play(Beep, false);
        }
    }
}
