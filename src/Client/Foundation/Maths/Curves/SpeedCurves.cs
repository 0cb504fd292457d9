using Sideline;

/// <summary>Several curves read as one value, also faster or slower than they were recorded.</summary>
public abstract class SpeedCurves
{
    private Curve[]? _animationCurves;
    private Curve[]? _fixedAnimationCurves;
    private float _speed = 1;

    /// <summary>
    /// The curves with their times divided by a speed, or none while one is missing. They are remembered from the
    /// first call on; their slopes stay as recorded.
    /// </summary>
    private protected Curve[]? AtSpeed(float speed, params ReadOnlySpan<Curve?> curves)
    {
        foreach (Curve? curve in curves)
        {
            if (curve is null)
            {
                Log.Warning("has not serialized curve data");
                return null;
            }
        }

        _animationCurves ??= curves.ToArray()!;
        if (speed != 1 && (_fixedAnimationCurves is null || _speed != speed))
        {
            _fixedAnimationCurves = [.. _animationCurves.Select(curve => Scaled(curve, speed))];
        }

        _speed = speed;
        return speed == 1 ? _animationCurves : _fixedAnimationCurves;
    }

    private protected static bool HasKeys(Curve? curve) => curve is { Count: > 0 };

    private protected static float[] TimesOf(Curve curve) => [.. curve.Keys.Select(key => key.Time)];

    private static Curve Scaled(Curve curve, float speed) => new()
    {
        Keys = [.. curve.Keys.Select(key => key with { Time = key.Time / speed })],
        Before = curve.Before,
        After = curve.After,
    };
}
