using System.Numerics;
using Sideline;

/// <summary>Turns its object evenly, about its own axes or the world's.</summary>
public sealed class FxRotate : Component
{
    public bool isLocal = true;

    /// <summary>Degrees a second.</summary>
    public Vector3 rotateSpeed;

    protected override void OnFrame()
    {
        Quaternion step = Angles.ToRotation(rotateSpeed * Time.Delta);
        Transform.Rotation = Quaternion.Normalize(isLocal ? Transform.Rotation * step : step * Transform.Rotation);
    }
}
