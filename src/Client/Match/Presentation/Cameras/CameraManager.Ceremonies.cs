using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>During a goal ceremony a rig of its own films the scorer.</content>
public partial class CameraManager
{
    /// <summary>The rig that films goal ceremonies.</summary>
    public AutoCam? autoCam;

    /// <summary>Whoever is nearer than this to the line from the rig's camera to the scorer stands in the picture.</summary>
    private const float ClearWidth = 1;

    /// <summary>
    /// How far that line goes on behind the scorer, in lengths of its own. There a head or a cap would grow out of his.
    /// </summary>
    private const float Behind = 1.6f;

    /// <summary>Whoever is nearer than this to the scorer will soon lean on him, on his way to the ball.</summary>
    private const float StepAway = 2;

    private readonly List<Character> _hidden = [];
    private Character? _scorer;
    private Camera? autoCamCamera;
    private CameraDuplicate? effectCameraDuplicate;
    private Routine? changeCoroutine;

    /// <summary>Whether the rig shows the scorer now.</summary>
    public bool IsFilmingScorer => autoCam.OrNull()?.m_Cam.OrNull()?.Object.Active == true;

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
        SetEnabled(ArcadeTargetInfo.cameraMovement?.characterCamera, !value);
        SetEnabled(effectCamera, !value);
        if (effectCameraDuplicate != null && autoCamCamera != null)
        {
            effectCameraDuplicate.cameraToDuplicate = value ? autoCamCamera : defaultCamera;
        }

        autoCam.OrNull()?.SetActive(value, trigger, newTransform);
        ClearView(value ? newTransform.OrNull() : null);
    }

    /// <summary>Gives the view back to the main cameras at once.</summary>
    public void StopChangeCamera()
    {
        ChangeCamera(false, "", null);
        changeCoroutine?.Stop();
        changeCoroutine = null;
    }

    /// <summary>Draws somebody no longer, or again. The next ceremony or highlight begins with everybody.</summary>
    public void LeaveOut(Character player, bool value)
    {
        player.isDrawn = !value;
        _hidden.Remove(player);
        if (value)
        {
            _hidden.Add(player);
        }
    }

    protected override void OnCreated()
    {
        autoCamCamera = autoCam.OrNull()?.Object.GetInChildren<Camera>(inactiveToo: true);
        effectCameraDuplicate = effectCamera.OrNull()?.Get<CameraDuplicate>();
    }

    /// <summary>While the scoreboard covers the ring behind the scorer, the net alone would hang out below it.</summary>
    protected override void OnLateFrame()
    {
        if (Stage.Instance?.basketballNet.OrNull()?.Get<Figure>() is { } net)
        {
            net.Enabled = !IsFilmingScorer || !IsBehindScores(net.Transform.Position);
        }
    }

    /// <summary>
    /// Leaves out of the picture who would hide the scorer or lean on him, and brings them back when he has been shown.
    /// </summary>
    private void ClearView(Transform? scorer)
    {
        _hidden.ForEach(player => player.OrNull()?.isDrawn = true);
        _hidden.Clear();

        // The highlights may begin while the scorer of the last basket is still shown, and leave the referee out.
        GameManager.Instance?.npcController.isDrawn = !ReplayManager.isHighlightMode;
        if (_scorer.OrNull() is { } shown)
        {
            CharacterManager.Instance.OrNull()?.ApplyDefaultTeamShader(shown);
        }

        _scorer = scorer?.Get<Character>();
        if (scorer is null || autoCam.OrNull() is not { m_Cam: { } filming } rig)
        {
            return;
        }

        // From so near an opponent has his own colours.
        if (_scorer is not null)
        {
            CharacterManager.Current.ApplyShader(_scorer, CharacterManager.Current.defaultShader);
        }

        Vector3 toCamera = Vector3.Transform(filming.LocalPosition, rig.Transform.Rotation).YZero();
        foreach (Character player in Character.GetAll())
        {
            if (player.Transform != scorer && ComesIntoPicture(player))
            {
                LeaveOut(player, true);
            }
        }

        if (!ReplayManager.isHighlightMode && GameManager.Instance?.npcController is { } referee)
        {
            referee.isDrawn = !IsInPicture(referee.characterSystem.Transform.Position);
        }

        // Nobody may vanish while he is seen, so who strolls across is left out from the beginning.
        bool ComesIntoPicture(Character player)
        {
            Vector3 way = AIControlUtil.StrollsTo(player) is { } end ? end - player.position : Vector3.Zero;
            for (float walked = 0; walked <= 1; walked += 0.125f)
            {
                if (IsInPicture(player.position + (way * walked)))
                {
                    return true;
                }
            }

            return false;
        }

        bool IsInPicture(Vector3 place)
        {
            Vector3 way = (place - scorer.Position).YZero();
            float along = Math.Clamp(Vector3.Dot(way, toCamera) / toCamera.LengthSquared(), -Behind, 1);
            return Vector3.Distance(way, toCamera * along) < ClearWidth || way.Length() < StepAway;
        }
    }

    private bool IsBehindScores(Vector3 ring)
    {
        if (autoCamCamera is null
            || GameManager.Instance?.ui.commons.scoreBoard.OrNull() is not { Object.ActiveInScene: true } scores
            || Canvas.Of(scores.Object) is not { } canvas)
        {
            return false;
        }

        (Box board, Vector2 seen) = (scores.Get<Place>()!.Box, canvas.ToCanvas(ring, autoCamCamera));
        return seen.X > board.X && seen.X < board.Right && seen.Y < scores.matchTime.Get<Place>()!.Box.Bottom;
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
