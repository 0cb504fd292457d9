using System.Collections;
using Sideline;
using Zanra;

/// <content>The court goes dark around the players. "In" and "out" speak of the darkness.</content>
public partial class CameraMovement
{
    /// <summary>Shows the characters while the court is faded; its mask says what counts as one.</summary>
    public Camera? characterCamera;

    /// <summary>The overlay's intensity at rest; taken from the overlay.</summary>
    public float defaultRampOffeset;

    /// <summary>The overlay's intensity when the court is faded.</summary>
    public float targetRampOffset = 1;

    public float fadeDuration = 0.5f;

    /// <summary>The fade that is running, or that was stopped on its way.</summary>
    public Routine? fadeCoroutine;

    private ScreenOverlay? screenOverlay;
    private LayerMask arcadeLayerMask;
    private LayerMask characterOnlyLayerMask;

    public void StartFadeIn() => StartCoroutineReference(ref fadeCoroutine, FadeCoroutine(targetRampOffset));

    public void StartFadeOut() => StartCoroutineReference(ref fadeCoroutine, FadeCoroutine(defaultRampOffeset));

    /// <summary>Says what the follow camera shows, and switches the overlay and the characters' camera.</summary>
    public void SetLayerMaskAndEnable(LayerMask layerMask, bool value)
    {
        if (!Define.USE_SET_SCREEN_RESOLUTION && Get<CameraResolution>() is { } resolution)
        {
            resolution.CullingMask = layerMask;
        }
        else
        {
            arcadeCamera?.CullingMask = layerMask;
        }

        screenOverlay?.Enabled = value;
        characterCamera?.Object.Active = value;
    }

    private IEnumerator FadeCoroutine(float value)
    {
        if (screenOverlay is null)
        {
            yield break;
        }

        SetLayerMaskAndEnable(~characterOnlyLayerMask, true);
        for (float elapsed = 0; elapsed < fadeDuration;)
        {
            characterCamera?.FieldOfView = FieldOfView;
            screenOverlay.Intensity = float.Lerp(screenOverlay.Intensity, value, Advance(ref elapsed, fadeDuration));
            yield return Wait.EndOfFrame;
        }

        if (screenOverlay.Intensity != targetRampOffset)
        {
            SetLayerMaskAndEnable(arcadeLayerMask, false);
        }

        fadeCoroutine = null;
    }
}
