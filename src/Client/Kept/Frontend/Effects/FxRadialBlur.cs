using System.Numerics;
using Sideline;

/// <summary>Smears its camera's picture toward a point.</summary>
public sealed class FxRadialBlur : FxImageEffectBase
{
    private const int StepsPerIteration = 8;
    private const float StrengthScale = 0.01f;
    private const float WidthScale = 0.25f;

    /// <summary>How close to the centre the smear comes: at 500 it is whole a fifth of the picture away.</summary>
    public float blurStrength;

    /// <summary>How long the smear is: at 1, a quarter of the way to the centre.</summary>
    public float blurWidth;

    /// <summary>From 0 to 1 from the bottom left of the picture.</summary>
    public Vector2 center = new(0.5f);

    /// <summary>How finely it is smeared, from 1.</summary>
    public int iteration = 1;

    protected override void OnLateFrame() => Eye?.Blur = new RadialBlur(
        center, blurStrength * StrengthScale, blurWidth * WidthScale, iteration * StepsPerIteration);

    protected override void OnDisabled() => Eye?.Blur = null;
}
