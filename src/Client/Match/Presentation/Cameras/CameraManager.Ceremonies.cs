using System.Collections;
using Sideline;

namespace Zanra;

/// <content>During a goal ceremony a rig of its own films the scorer.</content>
public partial class CameraManager
{
    /// <summary>The rig that films goal ceremonies.</summary>
    public AutoCam? autoCam;

    private Camera? autoCamCamera;
    private CameraDuplicate? effectCameraDuplicate;
    private Routine? changeCoroutine;

    /// <summary>
    /// Gives the view to the rig, or takes it back, and returns it to the main cameras after a while.
    /// </summary>
    /// <param name="value">Whether the rig has the view.</param>
    /// <param name="trigger">The movement of the rig's camera.</param>
    /// <param name="newTransform">Whom the rig follows; the ball's owner if nobody is named.</param>
    /// <param name="duration">In seconds.</param>
    public void StartChangeCamera(bool value, string? trigger, Transform? newTransform, float duration)
    {
        changeCoroutine?.Stop();
        changeCoroutine = Run(ChangeCameraFor(value, trigger, newTransform, duration));
    }

    /// <inheritdoc cref="StartChangeCamera"/>
    public void ChangeCamera(bool value, string? trigger, Transform? newTransform)
    {
        SetEnabled(defaultCamera, !value);
        SetEnabled(ArcadeTargetInfo.cameraMovement.OrNull()?.characterCamera, !value);
        SetEnabled(effectCamera, !value);
        if (effectCameraDuplicate != null && autoCamCamera != null)
        {
            effectCameraDuplicate.cameraToDuplicate = value ? autoCamCamera : defaultCamera;
        }

        autoCam.OrNull()?.SetActive(value, trigger, newTransform);
    }

    /// <summary>Gives the view back to the main cameras at once.</summary>
    public void StopChangeCamera()
    {
        ChangeCamera(false, "", null);
        changeCoroutine?.Stop();
        changeCoroutine = null;
    }

    protected override void OnCreated()
    {
        autoCamCamera = autoCam.OrNull()?.Object.GetInChildren<Camera>(inactiveToo: true);
        effectCameraDuplicate = effectCamera.OrNull()?.Get<CameraDuplicate>();
    }

    private static void SetEnabled(Camera? camera, bool value)
    {
        if (camera != null && camera.Enabled != value)
        {
            camera.Enabled = value;
        }
    }

    private IEnumerator ChangeCameraFor(bool value, string? trigger, Transform? newTransform, float duration)
    {
        ChangeCamera(value, trigger, newTransform);
        yield return Wait.Seconds(duration);
        ChangeCamera(false, "", null);
    }
}
