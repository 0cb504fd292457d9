using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Keeps its object turned to the camera.</summary>
public sealed class EffectBillboard : Component
{
    protected override void OnFrame()
    {
        if (CameraManager.Instance?.current.OrNull() is { } camera)
        {
            Vector3 way = camera.Transform.Position - Transform.Position;
            float pitch = float.RadiansToDegrees(MathF.Atan2(-way.Y, way.YZero().Length()));
            Transform.Rotation = Angles.ToRotation(new Vector3(pitch, VectorEx.Yaw(way), 0));
        }
    }
}
