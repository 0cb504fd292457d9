/*
 * Copies another camera's pose and field of view every frame, so CameraManager can redirect the
 * effects view during a ceremony just by swapping the source.
 */
using Sideline;

/// <summary>Keeps the camera on its object where another one is.</summary>
[StepOrder(Zanra.MatchStep.Interface)]
public partial class CameraDuplicate : Component
{
    public Camera? cameraToDuplicate;
    public Camera? camera;

    protected override void OnCreated() => camera = Get<Camera>();

    protected override void OnFrame()
    {
        // Without a source the camera keeps its last pose and field of view.
        if (camera != null && cameraToDuplicate != null)
        {
            camera.Transform.Position = cameraToDuplicate.Transform.Position;
            camera.Transform.Rotation = cameraToDuplicate.Transform.Rotation;
            // Nothing else is copied, so culling mask and enabled state stay this camera's own.
            camera.FieldOfView = cameraToDuplicate.FieldOfView;
        }
    }
}
