using System.Numerics;
using Sideline;

/// <summary>Turns its object about its own axes, by degrees a second.</summary>
public sealed class Forward_Rotation : Component
{
    public float X_Rot = 300;
    public float Y_Rot;
    public float Z_Rot;

    protected override void OnFrame() => Transform.LocalRotation = Quaternion.Normalize(
        Transform.LocalRotation * Angles.ToRotation(new Vector3(X_Rot, Y_Rot, Z_Rot) * Time.Delta));
}
