using System.Collections;
using Sideline;
using Zanra;

/// <content>Zooms, which also move the pivot's height, and the close-up of a shot in slow motion.</content>
public partial class CameraMovement
{
    /// <summary>The pivot's height when zoomed in on a dunk.</summary>
    public float arcadePivotY = 7;

    /// <summary>The pivot's height at the end of every other zoom.</summary>
    public float defaultArcadePivotY = 6;

    /// <summary>The field of view of play, in degrees; taken from the camera.</summary>
    public float defaultFOV = 60;

    /// <summary>The field of view when zoomed in, in degrees.</summary>
    public float targetFOV = 15;

    /// <summary>Of the zoom that runs; each chooses its own.</summary>
    public float zoomDuration = 1.5f;

    /// <summary>Of zooming in on a dunk.</summary>
    public float zoomDurationIn = 1.5f;

    /// <summary>Of zooming out of a dunk.</summary>
    public float zoomDurationOut = 1.5f;

    /// <summary>Of zooming in on anything but a dunk.</summary>
    public float JumpshotZoomInDur = 5;

    /// <summary>Of zooming out of anything but a dunk.</summary>
    public float JumpshotZoomOutDur = 15;

    /// <summary>Changes places with <see cref="zoomDuration"/> when slow motion begins and ends.</summary>
    public float slowMotionDuration = 1;

    public float slowMotionFOV = 25;

    private Routine? zoomCoroutine;
    private Routine? slowMotionCoroutine;
    private bool zoominCamera;

    public float DefaultFOV
    {
        get => defaultFOV;
        set => defaultFOV = value;
    }

    /// <summary>The pivot's height as the last zoom has set it.</summary>
    public float characterPosY { get; private set; }

    public void StartZoomIn()
    {
        zoominCamera = true;
        StartCoroutineReference(ref zoomCoroutine, ZoomCoroutine(targetFOV));
    }

    /// <summary>Zooms to a field of view, in degrees, and leaves the pivot alone.</summary>
    public void StartZoomIn(float value) => StartCoroutineReference(ref zoomCoroutine, NewZoomCoroutine(value));

    public void StartZoomOut()
    {
        zoominCamera = false;
        StopZoomOut();
        StartCoroutineReference(ref zoomCoroutine, ZoomCoroutine(defaultFOV));
    }

    /// <summary>Stops every zoom that moves the pivot, in or out.</summary>
    public void StopZoomOut() => StopRoutines(nameof(ZoomCoroutine));

    /// <summary>Zooms out and leaves the pivot alone.</summary>
    public void NewStartZoomOut() => StartZoomIn(defaultFOV);

    public void StartZoomFocus() => arcadeCameraCom?.FocusChar();

    /// <summary>
    /// Closes in on the ball's owner, or on the picture as it is when the ball flies: a look at anybody else could lose it.
    /// Slowing the time is left to the caller.
    /// </summary>
    public void StartSlowMotion()
    {
        zoominCamera = true;
        ExchangeDurations();
        Character? owner = Ball.Instance?.owner;
        CameraManager.Instance?.ViewTarget = owner;
        if (owner is not null)
        {
            arcadeCameraCom?.FocusChar();
        }

        StartCoroutineReference(ref slowMotionCoroutine, ZoomCoroutine(slowMotionFOV));
    }

    public void StopSlowMotion()
    {
        zoominCamera = false;
        ExchangeDurations();
        CameraManager.Instance?.ViewTarget = GameManager.Current.m_bMyObserverMode ? Viewer.Watched : null;
        arcadeCameraCom?.StopFocusChar();
        StopZoomOut();
        StartCoroutineReference(ref slowMotionCoroutine, ZoomCoroutine(defaultFOV));
    }

    private static bool IsWatchingDunk()
        => Viewer.Watched.OrNull() is { } watched
            && CharacterBehaviourEx.GetActionType(watched.state.behaviour) == CharacterState.ActionType.Dunk;

    private void ExchangeDurations()
    {
        (zoomDuration, slowMotionDuration) = (slowMotionDuration, zoomDuration);
        JumpshotZoomInDur = JumpshotZoomOutDur = zoomDuration;
    }

    private IEnumerator ZoomCoroutine(float value)
    {
        bool isDunk = IsWatchingDunk();
        zoomDuration = isDunk
            ? (zoominCamera ? zoomDurationIn : zoomDurationOut)
            : (zoominCamera ? JumpshotZoomInDur : JumpshotZoomOutDur);
        for (float elapsed = 0; elapsed < zoomDuration;)
        {
            float share = Advance(ref elapsed, zoomDuration);
            FieldOfView = float.Lerp(FieldOfView, value, share);
            characterPosY = float.Lerp(PivotHeight, zoominCamera && isDunk ? arcadePivotY : defaultArcadePivotY, share);
            PivotHeight = characterPosY;
            yield return Wait.EndOfFrame;
        }

        zoomCoroutine = null;
    }

    private IEnumerator NewZoomCoroutine(float value)
    {
        float duration = arcadeCameraCom?.camZoomTime ?? 0;
        for (float elapsed = 0; elapsed < duration;)
        {
            FieldOfView = float.Lerp(FieldOfView, value, Advance(ref elapsed, duration));
            yield return Wait.EndOfFrame;
        }

        zoomCoroutine = null;
    }
}
