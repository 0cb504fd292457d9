/*
 * Changes the scale of the selected control, a factor where 1 means 100%, by the slider or the two
 * buttons. Both ways end in SetTargetScale, which limits the value, resizes the control, updates
 * the view and marks the layout dirty. Pressing a button starts a routine that repeats the step,
 * and releasing it stops the routine. Without a selected control no scale changes.
 */
using System.Collections;
using Sideline;

/// <content>Making the selected control larger and smaller.</content>
public sealed partial class CompositionSystem
{
    public SceneObject? scaleUIGroup;
    public Label? targetScaleTextView;
    public Slider? targetScaleSliderview;
    public Button? expandButton;
    public Button? shrinkButton;
    public float maxScale = 1.5f;
    public float minScale = 0.5f;

    /// <summary>What one press of the two buttons adds or takes.</summary>
    public float scaleMutaValue = 0.02f;

    private const float RepeatDelay = 0.25f;
    private const float RepeatInterval = 0.1f;
    private const float DisabledOpacity = 0.4f;

    /// <summary>The slider hands back every scale that it is shown, but for this much.</summary>
    private const float Rounding = 1e-5f;

    /// <summary>
    /// Holds one scale for each entry of buttons once OnStart has filled it, so targetIndex is a
    /// valid index here whenever Selected is not null.
    /// </summary>
    private float[] buttonScales = [];
    private bool shrinkButtonRepeateTrigged;
    private bool extendButtonRepeateTrigged;

    public void SetTargetScale(float value)
    {
        value = Math.Clamp(value, minScale, maxScale);
        // The slider may report a scale it was just shown, slightly rounded; without this check,
        // merely selecting a control could mark the layout dirty.
        if (Selected is not { } control || MathF.Abs(value - buttonScales[targetIndex]) < Rounding)
        {
            return;
        }

        control.Resize(buttonScales[targetIndex] = value);
        UpdateScaleView(value);
        ClampTargetPosition();

        // The stick is never clamped, but it too has changed, and may have grown into a neighbour.
        dirty = true;
        UpdateButtonBoundsView();
    }

    /// <summary>Adds to the selected control's scale, within the limits.</summary>
    public void ClampTargetScale(float delta)
    {
        if (Selected is not null)
        {
            SetTargetScale(buttonScales[targetIndex] + delta);
        }
    }

    public void UpdateScaleView(float value)
    {
        targetScaleTextView?.Text = $"{(int)MathF.Round(value * 100)}%";
        // With limits of 0.5 and 1.5, a scale of 1.2 puts the slider at 0.7, and
        // OnSliderValueChanged turns 0.7 back into 1.2.
        targetScaleSliderview?.Value = (value - minScale) / (maxScale - minScale);
    }

    public void SetScaleUIGroupEnable(bool enable)
    {
        targetScaleSliderview?.Get<Touchable>()?.Interactable = enable;
        foreach (Button? button in (ReadOnlySpan<Button?>)[expandButton, shrinkButton])
        {
            button?.Get<Touchable>()?.Interactable = enable;
        }

        scaleUIGroup?.Get<Place>()?.Opacity = enable ? 1 : DisabledOpacity;
    }

    public void OnSliderValueChanged()
    {
        if (targetScaleSliderview is not { } slider)
        {
            return;
        }

        if (Selected is null)
        {
            // With nothing to scale, the slider returns to the middle, where ApplyConfig also puts
            // it.
            slider.Value = 0.5f;
        }
        else
        {
            SetTargetScale(float.Lerp(minScale, maxScale, slider.Value));
        }
    }

    public void OnExtendButtonPress() => BeginHold(ref extendButtonRepeateTrigged, ExtendButtonCroutine());

    public void OnExtendButtonLeft() => EndHold(extendButtonRepeateTrigged, scaleMutaValue);

    public void OnShrinkButtonPress() => BeginHold(ref shrinkButtonRepeateTrigged, ShrinkButtonCroutine());

    public void OnShrinkButtonLeft() => EndHold(shrinkButtonRepeateTrigged, -scaleMutaValue);

    private IEnumerator ExtendButtonCroutine() => Hold(scaleMutaValue, () => extendButtonRepeateTrigged = true);

    private IEnumerator ShrinkButtonCroutine() => Hold(-scaleMutaValue, () => shrinkButtonRepeateTrigged = true);

    /// <summary>
    /// Steps after 0.25 seconds and then every 0.1, so half a second gives about three steps, or
    /// 0.06 with the default step. The loop runs until StopRoutines. The flag is set through a
    /// delegate, as an iterator cannot take a ref parameter.
    /// </summary>
    private IEnumerator Hold(float step, Action repeating)
    {
        yield return Wait.Seconds(RepeatDelay);
        repeating();
        while (true)
        {
            ClampTargetScale(step);
            yield return Wait.Seconds(RepeatInterval);
        }
    }

    private void BeginHold(ref bool hasRepeated, IEnumerator steps)
    {
        if (Selected is not null)
        {
            StopRoutines();
            hasRepeated = false;
            Run(steps);
        }
    }

    private void EndHold(bool hasRepeated, float step)
    {
        // A tap shorter than the delay has made no step yet, so it gets its one here; after
        // repeats, another would overshoot.
        if (!hasRepeated)
        {
            ClampTargetScale(step);
        }

        StopRoutines();
    }
}
