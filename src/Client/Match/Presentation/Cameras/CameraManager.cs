using Sideline;

namespace Zanra;

/// <summary>Decides which camera shows the match and whom it follows. The match's cameras are its children.</summary>
public partial class CameraManager : Singleton<CameraManager>
{
    /// <summary>The follow camera of play.</summary>
    public Camera? defaultCamera;

    /// <summary>Draws effects over the main view.</summary>
    public Camera? effectCamera;

    /// <summary>Draws the sky behind the main view.</summary>
    public Camera? skyboxCamera;

    /// <summary>The camera that shows the match; none before <see cref="Initialize"/>.</summary>
    public Camera? current { get => field.OrNull(); set; }

    private Character? _viewTarget;

    /// <summary>The character that the cameras follow: the user's own while nobody else was chosen.</summary>
    public Character? ViewTarget
    {
        get => _viewTarget == null ? Character.user : _viewTarget;
        set => _viewTarget = value;
    }

    /// <summary>Leaves only the cameras of play on, and registers those that film highlights.</summary>
    public bool Initialize()
    {
        foreach (Camera camera in Object.GetAllInChildren<Camera>(inactiveToo: true))
        {
            camera.Object.Active = false;
        }

        current = null;
        SetCurrent(defaultCamera);
        effectCamera.OrNull()?.Object.Active = true;
        skyboxCamera.OrNull()?.Object.Active = true;
        RegisterHighlightCameras();
        if (GameManager.Instance?.m_bMyObserverMode == true
            && Character.GetByID(CharacterManager.Current.m_uObserverTargetID) is { } observed)
        {
            SetViewTarget(observed);
        }

        return true;
    }

    public void SetViewTarget(Character? target) => ViewTarget = target;

    public void SetDefaultCamera() => SetCurrent(defaultCamera);

    /// <summary>Shows the match through another camera, or through none.</summary>
    public void SetCurrent(Camera? camera)
    {
        current?.Object.Active = false;
        current = camera;
        TypeDebug.log(TypeDebug.LogType.Camera, "Shown by ", camera.OrNull()?.Object.Name);
        current?.Object.Active = true;
    }

    public void OnGameStateChanged(GameState state)
        => current?.Object.Send(nameof(OnGameStateChanged), state);

    public void OnBallStateChanged(BallState state)
    {
        // No camera needs the ball's states: this is a place for scripts.
    }

    public void OnBallNextStateChanged(BallState state)
    {
        // No camera needs the ball's states: this is a place for scripts.
    }

    public void OnCharacterStateChanged(CharacterState characterState)
        => FollowCamera()?.OnCharacterStateChanged(characterState);

    /// <summary>Has the follow camera jump to its resting place.</summary>
    public void ResetCameraPosition() => FollowCamera()?.ResetCameraPosition();

    /// <summary>Jolts the picture, where the current camera can be shaken.</summary>
    public void ShakeCamera()
    {
        if (current?.Get<ShakeControl>() is { } shake)
        {
            shake.skyboxCamera = skyboxCamera;
            shake.Enabled = true;
        }
    }

    /// <summary>Whether a shot that the ball is on ends in the basket.</summary>
    public static bool IsGoalIn(BallState state)
        => state.behaviour == BallBehaviour.ID.SHOOT && BallAnimation.Find(state.animation)?.goalIn == true;

    private ArcadeCamera? FollowCamera() => current?.Get<ArcadeCamera>();
}
