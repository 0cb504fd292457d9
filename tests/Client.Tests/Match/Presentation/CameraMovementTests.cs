/*
 * Drives the follow camera's movements in a headless match and checks field of view, pivot,
 * overlay and view target. Each test gets a fresh match, since xUnit creates a new instance of the
 * class for it and disposes of it afterwards. Movements are started by input, by direct calls or
 * by camera events sent through the player's animation handler. Most tests then play on and check
 * that the movement gives the usual view back, which IsDefault reports.
 */
using System.Numerics;
using Sideline;
using Zanra;

/// <summary>The zooms, fades and close-ups of the follow camera.</summary>
public sealed class CameraMovementTests : IDisposable
{
    private readonly HeadlessMatch _match = new();

    public CameraMovementTests()
    {
        _match.Begin(_match.User);
        _match.Bench(_match.Opponent, 6, 3);
    }

    /// <summary>
    /// Looked up through static state at each use, so it belongs to the match that is running and
    /// must not be read before the constructor has begun it.
    /// </summary>
    private static CameraMovement Movement => ArcadeTargetInfo.cameraMovement!;

    private static Camera View => Movement.Get<Camera>()!;

    private static ScreenOverlay Overlay => Movement.Get<ScreenOverlay>()!;

    /// <summary>
    /// The movement sits on the camera's object, while height and turning are checked on the parent
    /// of that object.
    /// </summary>
    private static Transform Pivot => Movement.Object.Parent!.Transform;

    public void Dispose() => _match.Dispose();

    [Fact]
    public void A_three_pointer_is_zoomed_in_on_until_the_ball_is_away()
    {
        _match.Place(_match.User, 0, 4);
        _match.Play(0.5);
        _match.Engine.Input.Press(HeadlessMatch.Shoot);
        // The button stays down until the view has narrowed by more than 1.5, so the release comes
        // while the zoom is visible.
        _match.PlayUntil(() => View.FieldOfView < Movement.defaultFOV - 1.5f, 1);
        _match.Engine.Input.Release(HeadlessMatch.Shoot);

        _match.PlayUntil(() => Movement.IsDefault, 4);
        Assert.Equal(Movement.defaultPositionY, Pivot.LocalPosition.Y);
    }

    [Fact]
    public void Turning_to_the_player_leaves_the_pivot_where_it_rests()
    {
        _match.Place(_match.User, 0, 11.5f);
        _match.Play(3);
        // The rest position is taken after the camera has had time to settle at the new place;
        // otherwise its ordinary following would count as drift.
        Vector3 rest = Pivot.Position;
        Movement.StartZoomFocus();
        _match.Play(1);

        // The aim is a point one unit above the player's position, which has to end up at half the
        // picture's height.
        Assert.Equal(0.5f, View.ToViewport(_match.User.position + Vector3.UnitY).Y, 0.02f);
        Assert.True(Vector3.Distance(rest, Pivot.Position) < 0.05f, "The pivot ran away.");
    }

    [Fact]
    public void A_fade_darkens_the_court_with_the_players_in_view_and_gives_it_back()
    {
        Figure player = _match.User.skinnedMeshRenderer!;
        Send("fadeIn");
        _match.Play(1);
        Assert.Equal((true, 1f, false), (Overlay.Enabled, Overlay.Intensity, Movement.IsDefault));
        // The player's layer is missing from the main camera's own mask and the player is seen all
        // the same, so the mask alone does not tell what is visible.
        Assert.True(View.Sees(player) && !View.CullingMask.Has(player.Object.Layer));
        Assert.Same(View, Camera.Main);

        Send("fadeOut");
        _match.Play(1);
        Assert.True(Movement.IsDefault && !Movement.characterCamera!.Object.Active);
        Assert.Equal(LayerMask.All, View.CullingMask);
    }

    [Fact]
    public void Lowering_the_pivot_freezes_the_other_movements_until_a_reset()
    {
        Quaternion rest = Pivot.LocalRotation;
        Send("fadeIn");
        // This short step stops the fade partway, so that a fade that wrongly went on would change
        // the values compared below.
        _match.Play(0.05);
        Send("move");
        (float dark, float zoom) = (Overlay.Intensity, View.FieldOfView);
        _match.Play(4);
        Assert.Equal((dark, zoom), (Overlay.Intensity, View.FieldOfView));
        Assert.Equal(Movement.targetPositionY, Pivot.LocalPosition.Y);
        Assert.Equal(0.5f, View.ToViewport(_match.User.position).X, 0.05f);
        Assert.False(Movement.IsDefault);

        Movement.Reset();
        Assert.True(Movement.IsDefault && !Movement.hasFocus);
        // A quaternion and its negative are the same rotation, hence the absolute value: 1 means
        // that the pivot is turned as it was at rest.
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(rest, Pivot.LocalRotation)), 1e-5f);
        Assert.Equal(Movement.defaultPositionY, Pivot.LocalPosition.Y);
    }

    [Fact]
    public void Whoever_plays_on_after_a_move_that_was_followed_has_the_usual_view_again()
    {
        Send("move");
        _match.Play(1);
        Assert.False(Movement.IsDefault);

        _match.Tilt(1, 0);
        _match.Play(0.3);
        Assert.True(Movement.IsDefault && !Movement.hasFocus);
    }

    [Fact]
    public void Slow_motion_closes_in_on_the_owner_and_leaves_its_durations_behind()
    {
        _match.GiveBall(_match.Opponent);
        Movement.StartSlowMotion();
        // Slightly longer than the slow motion's duration of 1, so the field of view has reached
        // its target exactly. The 1.6 below likewise outlasts the zoom out of 1.5.
        _match.Play(1.1);
        Assert.Equal((_match.Opponent, Movement.slowMotionFOV), (CameraManager.Current.ViewTarget, View.FieldOfView));

        Movement.StopSlowMotion();
        _match.Play(1.6);
        Assert.Equal((_match.User, true), (CameraManager.Current.ViewTarget, Movement.IsDefault));
        Assert.Equal(
            (1.5f, 1.5f, 1f), (Movement.JumpshotZoomInDur, Movement.JumpshotZoomOutDur, Movement.slowMotionDuration));
    }

    [Fact]
    public void After_slow_motion_an_observer_sees_again_whom_he_has_chosen()
    {
        Assert.Same(_match.User, Character.user);
        _match.Manager.m_bMyObserverMode = true;
        CharacterManager.Current.SetObserverTarget(_match.Opponent.charID);
        Movement.StartSlowMotion();
        // Slow motion takes the view from the observed opponent to the user, so the return below
        // has a change to undo.
        Assert.Same(_match.User, CameraManager.Current.ViewTarget);

        Movement.StopSlowMotion();
        Assert.Same(_match.Opponent, CameraManager.Current.ViewTarget);
    }

    [Fact]
    public void The_scorer_is_filmed_until_the_next_attack_which_finds_him_in_his_place()
    {
        _match.Place(_match.User, 2, 4);
        _match.Throw(_match.User, goalIn: true);
        _match.PlayUntil(() => Camera.Main != View, 3);
        _match.PlayUntil(() => Camera.Main == View, 5);
        Assert.Equal(GameBehaviour.ID.AttackReady, _match.State);

        // A short step lets the new attack put the players in place before the position is taken.
        // From then on the scorer must neither move nor fall back into his ceremony.
        _match.Play(0.1);
        Vector3 place = _match.User.position;
        _match.Play(2);
        Assert.NotEqual(CharacterBehaviour.ID.Ceremony, _match.User.state.behaviour);
        Assert.True(Vector3.Distance(place, _match.User.position) < 0.1f && Movement.IsDefault);
    }

    private void Send(string cameraEvent)
        => _match.User.model!.Get<AnimEventHandler>()!.OnCameraEventInternal(cameraEvent);
}
