using System.Numerics;

/// <summary>A rotation over time whose parts run straight from key to key.</summary>
public class QuaternionCurveNew : StraightCurve<Vector4>
{
    /// <summary>The rotation at a time, not normalized; the ends hold beyond the keys.</summary>
    public Quaternion Evaluate(float time)
    {
        if (IsEmpty)
        {
            return Quaternion.Identity;
        }

        float part = Find(time, out Vector4 from, out Vector4 to);
        Vector4 value = from + ((to - from) * part);
        return new Quaternion(value.X, value.Y, value.Z, value.W);
    }

    /// <summary>The rotation when the curve is run through at a speed.</summary>
    public Quaternion Evaluate(float time, float speed) => Evaluate(time * speed);

    /// <inheritdoc cref="Evaluate(float, float)"/>
    public Quaternion EvaluateEx(float time, float speed) => Evaluate(time * speed);

    /// <summary>Adds a key after the others.</summary>
    public int AddKey(float time, Quaternion rotation)
        => AddKey(time, new Vector4(rotation.X, rotation.Y, rotation.Z, rotation.W));
}
