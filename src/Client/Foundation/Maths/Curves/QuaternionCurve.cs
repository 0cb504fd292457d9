using System.Numerics;
using Sideline;

/// <summary>A rotation over time, as its four parts.</summary>
[TemplateRecord]
public class QuaternionCurve : SpeedCurves
{
    public Curve? x;
    public Curve? y;
    public Curve? z;
    public Curve? w;

    private bool keyLengthCalculated;
    private int _length;

    /// <summary>Whether no curve has a key.</summary>
    public bool IsEmpty => !(HasKeys(x) || HasKeys(y) || HasKeys(z) || HasKeys(w));

    /// <summary>Whether there are curves, with or without keys.</summary>
    public bool hasCurveData => x is not null && y is not null && z is not null && w is not null;

    /// <summary>The number of keys at the first evaluation.</summary>
    private int Length
    {
        get
        {
            if (!keyLengthCalculated)
            {
                keyLengthCalculated = true;
                _length = x?.Count ?? 0;
            }

            return _length;
        }
    }

    /// <summary>
    /// The rotation at a time, not normalized; none for a curve that had no keys when it was first read.
    /// </summary>
    public Quaternion Evaluate(float time) => Length == 0 ? Quaternion.Identity : Read(time);

    /// <summary>The rotation when the curves are run through at a speed, not normalized.</summary>
    public Quaternion Evaluate(float time, float speed) => Read(time * speed);

    /// <summary>
    /// The rotation on curves whose keys lie closer by the speed, with the slopes they were recorded with.
    /// </summary>
    public Quaternion EvaluateEx(float time, float speed)
        => Length > 0 && AtSpeed(speed, x, y, z, w) is { } curves
            ? new Quaternion(curves[0].At(time), curves[1].At(time), curves[2].At(time), curves[3].At(time))
            : Quaternion.Identity;

    /// <summary>Adds a key and answers its place.</summary>
    public int AddKey(float time, Quaternion rotation)
        => AddKey(time, new Vector4(rotation.X, rotation.Y, rotation.Z, rotation.W));

    /// <inheritdoc cref="AddKey(float, Quaternion)"/>
    public int AddKey(float time, Vector4 value)
    {
        (x ??= new Curve()).Add(time, value.X);
        (y ??= new Curve()).Add(time, value.Y);
        (z ??= new Curve()).Add(time, value.Z);
        return (w ??= new Curve()).Add(time, value.W);
    }

    /// <summary>The times of all keys in a new array.</summary>
    public float[] GetKeyTimes() => TimesOf(x!);

    /// <summary>The values of all keys in a new array.</summary>
    public Vector4[] GetKeyValues()
    {
        Vector4[] values = new Vector4[x!.Count];
        for (int i = 0; i < values.Length; i++)
        {
            values[i] = new Vector4(x.Keys[i].Value, y!.Keys[i].Value, z!.Keys[i].Value, w!.Keys[i].Value);
        }

        return values;
    }

    /// <summary>Begins again without keys.</summary>
    public void ClearKeys()
    {
        x = new Curve();
        y = new Curve();
        z = new Curve();
        w = new Curve();
    }

    private Quaternion Read(float time) => new(x!.At(time), y!.At(time), z!.At(time), w!.At(time));
}
