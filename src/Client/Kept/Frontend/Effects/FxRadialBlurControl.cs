using System.Collections;
using System.Numerics;
using Sideline;

/// <summary>Has the main camera's <see cref="FxRadialBlur"/> smear the picture toward its object for a while.</summary>
public sealed class FxRadialBlurControl : Component
{
    public int iteration = 1;
    public Curve blurStrengthCurve = new();
    public Curve blurWidthCurve = new();
    public float strength = 500;
    public float width = 0.5f;

    /// <summary>The seconds between being switched on and the blur.</summary>
    public float timeStart;

    /// <summary>The seconds in which the curves run from 0 to 1.</summary>
    public float duration = 1;

    private FxRadialBlur? _blur;

    protected override void OnEnabled()
    {
        _blur = Camera.Main?.Get<FxRadialBlur>();
        if (_blur is { } blur)
        {
            blur.Enabled = false;
            Run(Smear(blur));
        }
    }

    /// <summary>An effect that ends early must not leave the picture smeared for ever.</summary>
    protected override void OnDisabled()
    {
        StopRoutines();
        _blur.OrNull()?.Enabled = false;
    }

    private IEnumerator Smear(FxRadialBlur blur)
    {
        yield return Wait.Seconds(timeStart);
        blur.OrNull()?.Enabled = true;
        for (float t = 0; t < 1 && !blur.IsDestroyed; t += Time.Delta / duration)
        {
            blur.blurWidth = width * blurWidthCurve.At(t);
            blur.blurStrength = strength * blurStrengthCurve.At(t);
            blur.center = Camera.Main?.ToViewport(Transform.Position).AsVector2() ?? blur.center;
            yield return null;
        }

        blur.OrNull()?.Enabled = false;
        _blur = null;
    }
}
