using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Writing a flight down, key by key.</content>
public sealed partial class BallAnimation
{
    /// <summary>Begins with empty curves and no events.</summary>
    public void Initialize()
    {
        _isPacked = false;
        positionCurve = new Vector3CurveNew();
        rotationCurve = new QuaternionCurveNew();
        events = [];
    }

    /// <summary>Forgets every key; the events stay.</summary>
    public void ClearKeys()
    {
        positionCurve.ClearKeys();
        rotationCurve.ClearKeys();
    }

    public int AddKey(float time, Transform transform)
        => AddKey(time, transform.LocalPosition, transform.LocalRotation);

    public int AddKey(float time, Vector3 pos, Quaternion rot)
    {
        positionCurve.AddKey(time, pos);
        return rotationCurve.AddKey(time, rot);
    }

    /// <summary>Adds an event at the end of the list, whatever its time.</summary>
    public void AddEvent(float time, string name) => events.Add(new Event(time, name));
}
