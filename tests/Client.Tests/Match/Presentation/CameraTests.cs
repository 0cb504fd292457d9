/*
 * Checks which camera has the view during a match and what it shows: the follow camera in play,
 * the paired cameras of highlight clips and the camera of a ceremony. Each test builds its own
 * headless match, brings it to a known state and plays on before it looks, since the cameras move
 * and change with match time. The view is read from the camera manager at each use, so it follows
 * every change of camera.
 */
using System.Numerics;
using Sideline;
using Zanra;

/// <summary>What the match's cameras show of it.</summary>
public sealed class CameraTests
{
    private static Camera View => CameraManager.Current.current!;

    [Fact]
    public void PlayerAndHoopStayInThePictureWhereverHePlays()
    {
        using HeadlessMatch match = new();
        match.PlayUntil(GameBehaviour.ID.Playing, 10);
        (float, float)[] places =
        [
            (0, 8), (-6.5f, 3.5f), (6.5f, 3.5f), (-6.5f, 12.5f), (6.5f, 12.5f), (-7.5f, 2), (7.5f, 2),
        ];
        // A reach of 0.6 to the side at a height of 1. Subtracting the copy with Y = -1 gives the
        // mirrored point, (-0.6, 1, 0) from the feet, so both sides are tested.
        Vector3 arm = new(0.6f, 1, 0);
        foreach ((float x, float z) in places)
        {
            match.Place(match.User, x, z);
            match.Play(3);

            Vector3 feet = match.User.position;
            Assert.True(IsSeen(feet) && IsSeen(feet + new Vector3(0, 2, 0)), $"He is lost at ({x}, {z}).");
            Assert.True(IsSeen(feet + arm) && IsSeen(feet - (arm with { Y = -1 })), $"He is cut off at ({x}, {z}).");
            Assert.True(IsSeen(Basket.BoardLow) && IsSeen(Basket.BoardHigh), $"The hoop is lost from ({x}, {z}).");
        }
    }

    [Fact]
    public void ViewRisesWithAHighShotAndSinksAgain()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        match.Bench(match.Opponent, 6, 1);
        match.Place(match.User, 0, 4.2f);
        match.Play(3);
        match.GiveBall(match.User);
        // Height and pivot are noted after the camera has settled, as the values to which the view
        // must return.
        float rest = View.Transform.LocalPosition.Y;
        Vector3 pivot = View.Object.Parent!.Transform.LocalPosition;

        // The search seeds the generator itself for each candidate, so the seed it finds is set
        // again before the throw, which then starts from the same state as the search did. First
        // throws if none of the 50 seeds gives a high flight.
        match.Engine.PlayChance.Seed((ulong)Enumerable.Range(1, 50).First(DrawsHighFlight));
        match.Throw(match.User, goalIn: true);
        match.PlayUntil(() => match.Ball.position.Y > 4.2f, 2);
        match.Play(1 / 60.0);
        // Above a height of 4 the view rises by 0.4 of the excess: a ball at 4.5 lifts it by 0.2.
        Assert.Equal(rest + (0.4f * (match.Ball.position.Y - 4)), View.Transform.LocalPosition.Y, 0.02f);

        match.PlayUntil(() => match.Ball.position.Y < 3.5f, 3);
        Assert.Equal(rest, View.Transform.LocalPosition.Y, 1e-4f);
        Assert.True(Vector3.Distance(pivot, View.Object.Parent!.Transform.LocalPosition) < 0.1f, "The view swayed.");

        // Not every flight is high before it meets the rim.
        bool DrawsHighFlight(int seed)
        {
            match.Engine.PlayChance.Seed((ulong)seed);
            BallAnimation flight =
                BallAnimation.Find(BallBehaviour.Type.RANGE_SHOOT, 1, match.User.position, true, 50)!;
            // The flight must not touch the rim and must be above 4.25 at 0.6, so that the wait
            // for 4.2 in the test is met.
            return flight.FindEvent(BallAnimation.Event.RimCollision) is null && flight.GetPosition(0.6f).Y > 4.25f;
        }
    }

    [Fact]
    public void HighlightsOfAKindNeverRepeatTheirCamerasAndReplaysKeepThem()
    {
        using HeadlessMatch match = new();
        CameraManager cameras = CameraManager.Current;
        // No camera has been used yet, and -1 is no index, so the first clip passes with whichever
        // camera it gets.
        int last = -1;
        for (int i = 0; i < 12; i++)
        {
            ReplayManager.HighlightData.Section clip = Clip(CharacterBehaviour.ID.Shoot);
            cameras.StartHighlightCamera(clip);
            Assert.NotEqual(last, clip.cameraIndex);
            last = clip.cameraIndex;
        }

        ReplayManager.HighlightData.Section shown = Clip(CharacterBehaviour.ID.Shoot);
        // A clip that already has its camera stands for a replay. It must keep that index and must
        // not count as the last one used for its kind.
        shown.cameraIndex = 1;
        cameras.StartHighlightCamera(shown);
        Assert.Equal(1, shown.cameraIndex);
        Assert.Equal(last, cameras.highlightLastCamIndexList["3point"]);
    }

    [Fact]
    public void EveryCameraOfTheHighlightTableStandsInTheMatch()
    {
        using HeadlessMatch match = new();
        // The table names its cameras, so a renamed or removed camera in the scene would otherwise
        // be noticed only when its clip is shown.
        for (int row = 0; row < HighlightCameraTable.NumRows(); row++)
        {
            HighlightCameraTable.Row pair = HighlightCameraTable.GetAt(row)!;
            Assert.NotNull(CameraManager.Current.GetHighlightCameraComponent(pair.FirstCamera));
            Assert.NotNull(CameraManager.Current.GetHighlightCameraComponent(pair.SecondCamera));
        }
    }

    [Fact]
    public void ClipChangesToItsSecondCameraBeforeTheAction()
    {
        using HeadlessMatch match = new();
        match.SkipOpening();
        ReplayManager.HighlightData.Section clip = Clip(CharacterBehaviour.ID.Dunk);
        // The action comes 1 after the clip's start. The checks at 0.9 and 1.1 enclose that
        // moment, and the fixed index 0 settles which pair of cameras is used.
        clip.startTime = 10;
        clip.charState.time = 11;
        clip.cameraIndex = 0;

        CameraManager.Current.StartHighlightCamera(clip);
        Assert.Equal("Sideline_Low", View.Object.Name);
        match.Play(0.9);
        Assert.Equal("Sideline_Low", View.Object.Name);
        match.Play(0.2);
        Assert.Equal("Rim_Front", View.Object.Name);
    }

    [Fact]
    public void CeremonyHasTheViewForItsLengthAlone()
    {
        using HeadlessMatch match = new();
        match.PlayUntil(GameBehaviour.ID.Playing, 10);
        CameraManager cameras = CameraManager.Current;
        Camera follow = cameras.defaultCamera!;

        cameras.StartChangeCamera(true, null, match.User.Transform, 0.5f);
        // The second call comes while the first is pending and must replace its end: at 0.8 the
        // first length of 0.5 is over, but the view is kept, and at 1.2 it has gone back.
        cameras.StartChangeCamera(true, null, match.User.Transform, 1);
        match.Play(0.8);
        Assert.NotSame(follow, Camera.Main);
        match.Play(0.4);
        Assert.Same(follow, Camera.Main);
    }

    [Fact]
    public void CamerasAreNamedByTheirPlaceInTheSceneAndGoOffTogether()
    {
        using HeadlessMatch match = new();
        Assert.Equal("/Match/Cameras/Rig/Style/Pivot/Follow", CameraUtils.GetGameObjectPath(View.Object));

        CameraUtils.DisableAllCameras();
        // No camera is left to be the main one, so code that reads it after this call has to
        // expect null.
        Assert.Null(Camera.Main);
    }

    /// <summary>
    /// The section type is the same for all clips, so the action in the character state is what
    /// sets them apart. Times and camera index keep their initial values unless a test sets them.
    /// </summary>
    private static ReplayManager.HighlightData.Section Clip(CharacterBehaviour.ID action) => new()
    {
        type = ReplayManager.HighlightSectionType.Jumpshot3,
        charState = new CharacterState { behaviour = action },
    };

    /// <summary>
    /// The bounds are strict, so a point on the very edge counts as lost, as does one behind the
    /// camera.
    /// </summary>
    private static bool IsSeen(Vector3 place)
    {
        Vector3 seen = View.ToViewport(place);
        return seen.Z > 0 && seen.X is > 0 and < 1 && seen.Y is > 0 and < 1;
    }
}
