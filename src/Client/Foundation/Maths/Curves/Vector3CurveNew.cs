using System.Numerics;

/// <summary>A position over time, straight from key to key.</summary>
public class Vector3CurveNew : StraightCurve<Vector3>
{
    /// <summary>The time of the last key; 0 without any.</summary>
    public float duration => times is { Length: > 0 } ? times[^1] : 0;

    /// <summary>The value at a time; the ends hold beyond the keys.</summary>
    public Vector3 Evaluate(float time)
    {
        if (IsEmpty)
        {
            return Vector3.Zero;
        }

        float part = Find(time, out Vector3 from, out Vector3 to);
        return from + ((to - from) * part);
    }

    /// <summary>The value when the curve is run through at a speed.</summary>
    public Vector3 Evaluate(float time, float speed) => Evaluate(time * speed);

    /// <inheritdoc cref="Evaluate(float, float)"/>
    public Vector3 EvaluateEx(float time, float speed) => Evaluate(time * speed);
}
