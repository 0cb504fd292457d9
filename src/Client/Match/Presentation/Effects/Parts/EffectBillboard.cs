using Sideline;

namespace Zanra;

/// <summary>Keeps its object turned to the camera.</summary>
public sealed class EffectBillboard : Component
{
    protected override void OnFrame()
    {
        if (CameraManager.Instance?.current is { } camera)
        {
            Transform.Rotation = Angles.Along(camera.Transform.Position - Transform.Position);
        }
    }
}
