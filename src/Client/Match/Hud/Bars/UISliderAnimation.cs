/*
 * Runs one countdown at a time, held in _timer. Play replaces any earlier countdown, and Timer
 * hands Show the remaining share in each frame, then plays the leaving act and switches the object
 * off. Disabling the object ends the countdown, and with resetStateChange set, a ball state other
 * than OWNED switches it off early.
 */
using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>A bar that drains for as long as an effect lasts, and then hides its object.</summary>
public partial class UISliderAnimation : Component
{
    public const string UI_STATE_IN_ANI_00 = "ui_stateAni_00";
    public const string UI_STATE_OUT_ANI_00 = "ui_state_out_Ani_00";

    /// <summary>How many seconds the present countdown takes.</summary>
    public float duration;

    public Bar? slider;
    public Acts? animator;
    public SliderSegment[] sliderSegments = [];

    /// <summary>The countdown ends as soon as nobody holds the ball.</summary>
    public bool resetStateChange;

    /// <summary>How many seconds the bar takes to leave.</summary>
    private float clipLength;

    private Routine? _timer;

    public void Play(float seconds)
    {
        duration = seconds;
        Stop();
        _timer = Run(Timer());
    }

    public void Stop()
    {
        _timer?.Stop();
        _timer = null;
    }

    protected override void OnCreated()
        => clipLength = animator?.List.Find(act => act.Name == UI_STATE_OUT_ANI_00) is { } leaving
            ? leaving.Seconds + leaving.Stay
            : 0;

    protected override void OnEnabled()
    {
        if (resetStateChange)
        {
            Ball.Instance?.stateChangedDelegate += OnBallStateChanged;
        }
    }

    protected override void OnDisabled()
    {
        Stop();
        Ball.Instance?.stateChangedDelegate -= OnBallStateChanged;
    }

    private IEnumerator Timer()
    {
        // With a duration of 4, one elapsed second leaves 1 - 1/4 = 0.75 of the bar. A duration of
        // 0 skips the loop, and with it the division.
        for (float elapsed = 0; elapsed < duration;)
        {
            elapsed += Time.Delta;
            Show(1 - Math.Clamp(elapsed / duration, 0, 1));
            yield return null;
        }

        animator.OrNull()?.Play(UI_STATE_OUT_ANI_00);
        yield return Wait.Seconds(clipLength);
        // Cleared first, because switching the object off leads to OnDisabled, whose Stop would
        // otherwise act on this still running routine.
        _timer = null;
        Object.Active = false;
    }

    private void Show(float value)
    {
        if (slider.OrNull() is not { } bar)
        {
            return;
        }

        bar.Value = value;
        // Both ends of a segment count, so at a shared border the later one in the array gives the
        // colour. A value outside them all keeps the last tint.
        foreach (SliderSegment segment in sliderSegments)
        {
            if (segment.IsWithinRange(value))
            {
                bar.Tint = segment.color;
            }
        }
    }

    private void OnBallStateChanged(BallState state)
    {
        if (state.behaviour != BallBehaviour.ID.OWNED)
        {
            Object.Active = false;
        }
    }
}
