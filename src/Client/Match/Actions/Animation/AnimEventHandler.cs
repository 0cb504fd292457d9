using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>
/// Hears the events of the clips that a character's body plays, and passes them on to his action, his effects and his
/// sounds. The camera's events are planned ahead when a clip begins, for the character whom the camera follows.
/// </summary>
public sealed class AnimEventHandler : Component
{
    /// <summary>The camera events in the order in which a clip's are planned, with what they do.</summary>
    private static readonly OrderedDictionary<string, Action<AnimEventHandler, CameraMovement>> s_cameraEvents = new()
    {
        ["move"] = (_, camera) =>
        {
            camera.hasFocus = true;
            camera.StartZoomIn();
            camera.StartElevateDown();
            camera.StartTracking();
        },
        ["zoomIn"] = (_, camera) =>
        {
            camera.StartZoomFocus();
            camera.StartZoomIn();
        },
        ["zoomInThreePoint"] = (handler, camera) => handler.ZoomInOnThreePointer(camera),
        ["zoomOut"] = (_, camera) => camera.StartZoomOut(),
        ["zoomOutNoGoal"] = (_, camera) => ZoomOutUnlessGoal(camera),
        ["elevateDown"] = (_, camera) => camera.StartElevateDown(),
        ["elevateUp"] = (_, camera) => camera.StartElevateUp(),
        ["fadeIn"] = (_, camera) =>
        {
            LockControlChange(true);
            camera.StartFadeIn();
        },
        ["fadeOut"] = (_, camera) =>
        {
            LockControlChange(false);
            camera.StartFadeOut();
        },
    };

    public Character character = null!;

    /// <summary>An event for the character and his action: the ball leaves the hand, he jumps.</summary>
    public void OnAnimEvent(string evt) => character.OnAnimEvent(evt);

    public void OnAnimEffect(string evt)
    {
        if (evt is "dunk" or "dunkTwohand" && IsCamViewTarget(character))
        {
            CameraManager.Current.ShakeCamera();
        }

        character.effect.Play(evt);
    }

    /// <summary>Heard and ignored: see <see cref="PendingCameraEvents"/>.</summary>
    public void OnCameraEvent(string evt)
    {
    }

    public void OnAnimSound(string clip)
    {
        Sound.Play(clip, character);
        character.OnAnimSound(clip);
    }

    /// <summary>A sound of the ball, heard where the ball is.</summary>
    public void OnBallAnimSound(string clip)
    {
        Ball ball = Ball.Current;
        if (ball.IsOwner(character.charID))
        {
            Sound.Play(clip, ball.audioSource);
        }
    }

    /// <summary>What a clip sends where its author named nothing.</summary>
    public void NewEvent()
    {
    }

    public bool IsCamViewTarget(Character _character)
        => CameraManager.Instance?.ViewTarget is { } target && target == _character;

    /// <summary>Plans the camera events of a clip that begins now.</summary>
    public void PendingCameraEvents(CharacterAnimation? currentAnimation)
    {
        if (currentAnimation is null || !IsCamViewTarget(character))
        {
            return;
        }

        foreach (string eventName in s_cameraEvents.Keys)
        {
            if (currentAnimation.FindEvent(eventName) is { } cameraEvent)
            {
                Run(DelayedCameraEvent(eventName, cameraEvent.time));
            }
        }
    }

    public IEnumerator DelayedCameraEvent(string eventName, float delay)
    {
        yield return Wait.Seconds(delay);
        OnCameraEventInternal(eventName);
    }

    /// <summary>Does what a camera event says, if the camera still follows the character.</summary>
    public void OnCameraEventInternal(string? eventName)
    {
        if (eventName is not null && IsCamViewTarget(character)
            && s_cameraEvents.TryGetValue(eventName, out Action<AnimEventHandler, CameraMovement>? apply)
            && ArcadeTargetInfo.cameraMovement is { IsDestroyed: false } camera)
        {
            apply(this, camera);
        }
    }

    public void StopAllPendingCameraEvents()
    {
        StopRoutines();

        // The event that would have unlocked it may have been among them.
        LockControlChange(false);
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        character = Object.Parent!.Get<Character>()!;
        character.userDelegate += OnUserChanged;
    }

    protected override void OnDestroyed() => character.userDelegate -= OnUserChanged;

    /// <summary>The events that would lead the camera back count only while it follows this player.</summary>
    private static void OnUserChanged(bool isTaken)
    {
        if (!isTaken)
        {
            ArcadeTargetInfo.cameraMovement?.EndEarly();
        }
    }

    private static void ZoomOutUnlessGoal(CameraMovement camera)
    {
        bool isGoal = !GameModeHelper.isNotMainMode && Ball.Current.state.goalIn
            && GameManager.Current.state.behaviour == GameBehaviour.ID.GoalIn;
        if (!isGoal)
        {
            camera.StartZoomOut();
        }
    }

    /// <summary>Nobody takes over another player while the screen is dark.</summary>
    private static void LockControlChange(bool isLocked)
    {
        if (GameModeHelper.isTeamControl)
        {
            CharacterManager.Current.LockControlChange(isLocked);
        }
    }

    private void ZoomInOnThreePointer(CameraMovement camera)
    {
        if (!Stage.Current.IsInsideThreePointLine(character.position))
        {
            camera.StartZoomIn();
        }
    }
}
