using Sideline;

/// <summary>Short movements of the follow camera: zooms, a close-up in slow motion, fades.</summary>
[StandIn("The follow camera never zooms, fades or goes into slow motion.")]
public partial class CameraMovement : Component
{
    /// <summary>The follow camera holds its distance, and only moves sideways.</summary>
    public bool hasFocus;

    /// <summary>A second camera that draws nothing but the characters.</summary>
    public Camera? characterCamera;

    /// <summary>The fade that is running, if any.</summary>
    public Routine? fadeCoroutine;

    public bool IsDefault => true;

    public void StartZoomIn()
    {
    }

    public void StartZoomOut()
    {
    }

    public void StartZoomFocus()
    {
    }

    public void StartElevateDown()
    {
    }

    public void StartElevateUp()
    {
    }

    public void StartTracking()
    {
    }

    public void StartFadeIn()
    {
    }

    public void StartFadeOut()
    {
    }

    public void StartSlowMotion()
    {
    }

    public void StopSlowMotion()
    {
    }

    public void Reset()
    {
    }
}
