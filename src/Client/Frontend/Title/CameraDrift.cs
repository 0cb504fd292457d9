using System.Numerics;
using Sideline;

/// <summary>Lets a camera wander slowly to and fro, so that a frozen moment is seen from all sides.</summary>
public sealed class CameraDrift : Component
{
    /// <summary>How far it strays from where it began, in metres.</summary>
    public Vector3 Reach = new(0.5f, 0.08f, 0);

    /// <summary>How far it turns at the same time, in degrees, to keep its subject in place.</summary>
    public Vector3 Turn;

    /// <summary>The seconds of one way there and back.</summary>
    public float Period = 18;

    private Vector3 _place;
    private Vector3 _angles;

    /// <inheritdoc/>
    protected override void OnCreated() => (_place, _angles) = (Transform.LocalPosition, Transform.LocalAngles);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        float part = (float)Math.Sin(Time.Now * Math.Tau / Period);
        Transform.LocalPosition = _place + (Reach * part);
        Transform.LocalAngles = _angles + (Turn * part);
    }
}
