/*
 * Keeps its own angles from the start on, so each frame overwrites turns made elsewhere.
 */
using System.Numerics;
using Sideline;

/// <summary>Turns its object about the upright, for ever.</summary>
public sealed class Rotate : Component
{
    private const float DegreesPerSecond = 100;

    private Vector3 angle;

    protected override void OnStart() => angle = Angles.Of(Transform.Rotation);

    protected override void OnFrame()
    {
        // Wrapping keeps small steps precise in a long run: 359 + 2 gives 1.
        angle.Y = (angle.Y + (DegreesPerSecond * Time.Delta)) % 360;
        Transform.Rotation = Angles.ToRotation(angle);
    }
}
