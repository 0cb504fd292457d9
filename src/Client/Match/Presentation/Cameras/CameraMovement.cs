using System.Collections;
using System.Numerics;
using System.Runtime.CompilerServices;
using Sideline;
using Zanra;

/// <summary>
/// Short movements of the follow camera, on whose object it sits: zooms, a close-up in slow motion, a lowered or turned
/// pivot, and a fade of the court. Each goes a growing share of its remaining way in a frame, so that most of the way
/// is gone long before its duration is over. Durations are in seconds, heights those of the pivot below its parent.
/// </summary>
public partial class CameraMovement : Component
{
    /// <summary>The follow camera holds its distance, and only moves sideways.</summary>
    public bool hasFocus;

    /// <summary>Where the pivot rests; taken from the pivot.</summary>
    public float defaultPositionY;

    /// <summary>Where the pivot is lowered to.</summary>
    public float targetPositionY = 3;

    public float elevateDuration = 3;

    /// <summary>The bone that the pivot turns to, as a path below the model.</summary>
    public string targetString = "Bip01/Bip01 Pelvis/Bip01 Spine/Bip01 Spine1/Bip01 Spine2";

    public float trackingDuration = 3;

    private Vector3 defaultRotation;
    private Routine? elevateCoroutine;
    private Routine? trackingCoroutine;
    private Camera? arcadeCamera;
    private ArcadeCamera? arcadeCameraCom;

    /// <summary>Nothing moves the camera, and nothing has left it zoomed or faded.</summary>
    public bool IsDefault
        => (zoomCoroutine ?? elevateCoroutine ?? trackingCoroutine ?? fadeCoroutine) is null
            && (screenOverlay is null || (!screenOverlay.Enabled && screenOverlay.Intensity == defaultRampOffeset))
            && FieldOfView == defaultFOV;

    /// <summary>The follow camera's vertical opening, in degrees.</summary>
    public float FieldOfView
    {
        get => arcadeCamera?.FieldOfView ?? defaultFOV;
        set => arcadeCamera?.FieldOfView = value;
    }

    private Transform? arcadeCameraPivot => Object.Parent?.Transform;

    private float PivotHeight
    {
        get => arcadeCameraPivot?.LocalPosition.Y ?? defaultPositionY;
        set => arcadeCameraPivot?.LocalPosition = arcadeCameraPivot.LocalPosition with { Y = value };
    }

    /// <summary>Lowers the pivot. Every other movement stops where it is.</summary>
    public void StartElevateDown() => Elevate(targetPositionY);

    /// <summary>Raises the pivot again. Every other movement stops where it is.</summary>
    public void StartElevateUp() => Elevate(defaultPositionY);

    /// <summary>Keeps the pivot turned to the chest of whom the camera follows, for a while.</summary>
    public void StartTracking() => StartCoroutineReference(ref trackingCoroutine, TrackingCoroutine());

    /// <summary>Ends every movement, those that are only planned too, and puts the camera to rest.</summary>
    public void Reset()
    {
        CameraManager? cameras = CameraManager.Instance;
        cameras?.ViewTarget.OrNull()?.skill.OrNull()?.StopAllCameraAnimEvents();
        StopRoutines();
        cameras?.StopChangeCamera();
        hasFocus = false;
        fadeCoroutine = trackingCoroutine = zoomCoroutine = elevateCoroutine = null;
        screenOverlay?.Intensity = defaultRampOffeset;
        SetLayerMaskAndEnable(arcadeLayerMask, false);
        FieldOfView = defaultFOV;
        arcadeCameraPivot?.LocalAngles = defaultRotation;
        PivotHeight = defaultPositionY;
    }

    /// <summary>Puts the camera to rest before it follows somebody else, whose clips know nothing of this movement.</summary>
    public void EndEarly()
    {
        if (!IsDefault)
        {
            Reset();
        }
    }

    protected override void OnCreated()
    {
        arcadeCamera = Get<Camera>();
        arcadeCameraCom = Get<ArcadeCamera>();
        screenOverlay = Get<ScreenOverlay>();
        characterOnlyLayerMask = characterCamera?.CullingMask ?? default;
        if (arcadeCamera is null)
        {
            return;
        }

        defaultFOV = arcadeCamera.FieldOfView;
        arcadeLayerMask = arcadeCamera.CullingMask;
        defaultPositionY = PivotHeight;
        defaultRotation = arcadeCameraPivot?.LocalAngles ?? default;
        screenOverlay?.Enabled = false;
        defaultRampOffeset = screenOverlay?.Intensity ?? 0;
    }

    /// <summary>Counts a frame.</summary>
    /// <returns>The share of the duration that is over.</returns>
    private static float Advance(ref float elapsed, float duration)
    {
        elapsed = MathF.Min(elapsed + Time.Delta, duration);
        return elapsed / duration;
    }

    /// <summary>Runs a movement in place of the one that a handle holds, if the camera is on.</summary>
    private void StartCoroutineReference(
        ref Routine? handle, IEnumerator steps, [CallerArgumentExpression(nameof(steps))] string call = "")
    {
        if (arcadeCamera is null || !Object.ActiveInScene)
        {
            return;
        }

        handle?.Stop();
        handle = Run(steps, call) is { IsRunning: true } running ? running : null;
    }

    private void Elevate(float height)
    {
        StopRoutines();
        StartCoroutineReference(ref elevateCoroutine, ElevateCoroutine(height));
    }

    private IEnumerator ElevateCoroutine(float value)
    {
        for (float elapsed = 0; elapsed < elevateDuration;)
        {
            PivotHeight = float.Lerp(PivotHeight, value, Advance(ref elapsed, elevateDuration));
            yield return Wait.EndOfFrame;
        }

        elevateCoroutine = null;
    }

    private IEnumerator TrackingCoroutine()
    {
        SceneObject? bone = CameraManager.Instance?.ViewTarget.OrNull()?.model.OrNull()?.Find(targetString);
        for (float elapsed = 0; elapsed < trackingDuration; elapsed += Time.Delta)
        {
            if (bone != null && arcadeCameraPivot is { } pivot)
            {
                pivot.Rotation = Angles.Along(bone.Transform.Position - pivot.Position);
            }

            yield return Wait.EndOfFrame;
        }

        trackingCoroutine = null;
    }
}
