using System.Numerics;
using Sideline;

/// <summary>A position or an offset over time.</summary>
[TemplateRecord]
public class Vector3Curve : SpeedCurves
{
    public Curve? x;
    public Curve? y;
    public Curve? z;

    /// <summary>Multiplies values as they are put into the curves.</summary>
    public Vector3 scale = Vector3.One;

    /// <summary>The time of the last key.</summary>
    public float duration => x!.Duration;

    /// <summary>Whether no curve has a key.</summary>
    public bool IsEmpty => !(HasKeys(x) || HasKeys(y) || HasKeys(z));

    /// <summary>Whether there are curves, with or without keys.</summary>
    public bool hasCurveData => x is not null && y is not null && z is not null;

    /// <summary>The value at a time.</summary>
    public Vector3 Evaluate(float time) => new(x!.At(time), y!.At(time), z!.At(time));

    /// <summary>The value when the curves are run through at a speed.</summary>
    public Vector3 Evaluate(float time, float speed) => Evaluate(time * speed);

    /// <summary>
    /// The value on curves whose keys lie closer by the speed, with the slopes they were recorded with.
    /// </summary>
    public Vector3 EvaluateEx(float time, float speed)
        => AtSpeed(speed, x, y, z) is { } curves
            ? new Vector3(curves[0].At(time), curves[1].At(time), curves[2].At(time))
            : Vector3.Zero;

    /// <summary>Takes over another curve's keys, scaled; an empty one for none or a scale of 0.</summary>
    public void SetCurveX(Curve? curve) => x = Scaled(curve, scale.X);

    /// <inheritdoc cref="SetCurveX"/>
    public void SetCurveY(Curve? curve) => y = Scaled(curve, scale.Y);

    /// <inheritdoc cref="SetCurveX"/>
    public void SetCurveZ(Curve? curve) => z = Scaled(curve, scale.Z);

    /// <summary>Adds a key, scaled, and answers its place.</summary>
    public int AddKey(float time, Vector3 value)
    {
        (x ??= new Curve()).Add(time, value.X * scale.X);
        (y ??= new Curve()).Add(time, value.Y * scale.Y);
        return (z ??= new Curve()).Add(time, value.Z * scale.Z);
    }

    /// <summary>The times of all keys in a new array.</summary>
    public float[] GetKeyTimes() => TimesOf(x!);

    /// <summary>The values of all keys in a new array.</summary>
    public Vector3[] GetKeyValues()
    {
        Vector3[] values = new Vector3[x!.Count];
        for (int i = 0; i < values.Length; i++)
        {
            values[i] = new Vector3(x.Keys[i].Value, y!.Keys[i].Value, z!.Keys[i].Value);
        }

        return values;
    }

    /// <summary>Begins again without keys.</summary>
    public void ClearKeys()
    {
        x = new Curve();
        y = new Curve();
        z = new Curve();
    }

    private static Curve Scaled(Curve? curve, float scale) => curve is null || scale == 0
        ? new Curve()
        : new Curve { Keys = [.. curve.Keys.Select(key => key with { Value = key.Value * scale })] };
}
