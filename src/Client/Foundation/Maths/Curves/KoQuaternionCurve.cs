using System.Numerics;

/// <summary>The rotation curve of the lobby's flights, which has its curves from the beginning.</summary>
public class KoQuaternionCurve : QuaternionCurve
{
    /// <summary>Begins without keys.</summary>
    public KoQuaternionCurve()
    {
        ClearKeys();
    }

    /// <summary>The rotation at a time, not normalized; none while there are no keys.</summary>
    public new Quaternion Evaluate(float time)
        => x is { Count: > 0 } ? new(x.At(time), y!.At(time), z!.At(time), w!.At(time)) : Quaternion.Identity;
}
