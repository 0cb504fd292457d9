namespace Zanra;

/// <summary>Decides which camera shows the match and whom it follows.</summary>
public partial class CameraManager : Singleton<CameraManager>
{
    private Character? _viewTarget;

    /// <summary>The character that the cameras follow: the user's own while nobody else was chosen.</summary>
    public Character? ViewTarget
    {
        get => _viewTarget == null ? Character.user : _viewTarget;
        set => _viewTarget = value;
    }

    public bool Initialize() => true;

    public void SetViewTarget(Character target) => ViewTarget = target;

    public void SetDefaultCamera()
    {
    }

    public void ShakeCamera()
    {
    }

    public void OnGameStateChanged(GameState state)
    {
    }

    public void OnBallStateChanged(BallState state)
    {
    }

    public void OnCharacterStateChanged(CharacterState state)
    {
    }
}
