using System.Numerics;
using Sideline;

/// <summary>Turns its object as a curve says, from when it is switched on.</summary>
public sealed class FxRotateOverLifetime : Component
{
    public Curve rotateCurve = Curve.Line(0, 0, 1, 1);
    public bool isLocal = true;

    /// <summary>No speed, but the angles in degrees where the curve is 1.</summary>
    public Vector3 rotateSpeed;

    /// <summary>The seconds in which the curve runs from 0 to 1.</summary>
    public float time;

    private double _sleepTime;

    protected override void OnEnabled() => _sleepTime = Time.Now;

    protected override void OnFrame()
    {
        Vector3 angles = rotateSpeed * rotateCurve.At(time == 0 ? 1 : (float)(Time.Now - _sleepTime) / time);
        if (isLocal)
        {
            Transform.LocalAngles = angles;
        }
        else
        {
            Transform.Rotation = Angles.ToRotation(angles);
        }
    }
}
