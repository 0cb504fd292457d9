/*
 * Checks the pictures of highlights: that the doer or his shot stays in view, that others don't
 * crowd him out, and that the basket hides nothing. The first test lets the computer play until
 * the wanted deeds have happened, swaps the clips of the show for its own choice, filmed by
 * several camera pairs, and judges the picture frame by frame. The second needs no play and tries
 * a grid of places from each highlight camera. Both rest on IsFree, which tests a line of sight
 * against the board and the post.
 */
using System.Numerics;
using Sideline;
using Zanra;
using Kind = Zanra.ReplayManager.HighlightSectionType;
using Section = Zanra.ReplayManager.HighlightData.Section;
using State = Zanra.GameBehaviour.ID;

/// <summary>What the clips of highlights show, whoever films them.</summary>
public sealed class HighlightPictureTests
{
    /// <summary>
    /// Eight deeds with up to four moments each, filmed by three pairs of cameras, make at most 96
    /// clips.
    /// </summary>
    private const int MostOfAKind = 4;
    private const int Pairs = 3;

    /// <summary>A ball has dropped through the net so many seconds after it went in. From then on nobody cares for it.</summary>
    private const float Dropped = 0.5f;

    /// <summary>
    /// Added to the height of the feet to get the top of a player, whose share of the picture
    /// IsHuge measures.
    /// </summary>
    private const float Tall = 2;

    /// <summary>
    /// Sight is tested at chest height, because a character's position is at his feet.
    /// </summary>
    private static readonly Vector3 s_chest = new(0, 1.3f, 0);

    private static readonly Kind[] s_deeds =
    [
        Kind.Jumpshot2, Kind.Jumpshot3, Kind.Dunk, Kind.Layup, Kind.Block, Kind.Rebound, Kind.Steal, Kind.LooseballCatch,
    ];

    /// <summary>
    /// In clips of these deeds nobody of the scorer's team should be in a guarding stance.
    /// </summary>
    private static readonly Kind[] s_goals = [Kind.Jumpshot2, Kind.Jumpshot3, Kind.Dunk, Kind.Layup];

    private static ReplayManager Replays => ReplayManager.Current;

    private static IEnumerable<ReplayManager.HighlightMomentData> Moments
        => Replays.highlightMoments.Values.SelectMany(each => each);

    [Fact]
    public void Who_did_it_or_his_shot_is_seen_in_every_moment_of_a_clip()
    {
        using HeadlessMatch match = new(seed: 3, QuickStart.GameMode._3v3);
        match.SkipOpening();
        match.User.ChangeUserPlayMode(CharacterType.AI_ORIGINAL);
        match.PlayUntil(
            () =>
            {
                // Setting the clock back at each check keeps the match from ending before each
                // deed has been done at least once and the user has a moment of his own.
                match.Host.state.matchRemainTime = 100;
                return match.State == State.AttackReady && s_deeds.All(deed => Moments.Any(each => each.sectionType == deed))
                    && Replays.highlightMoments.ContainsKey(match.User.charID);
            },
            3000);
        match.User.ChangeUserPlayMode(CharacterType.USER_ORIGINAL);
        // A lead of 100 settles the result, so that the short time left leads to the end and its
        // highlight.
        match.Host.state.scores[match.User.team] += 100;
        match.Host.state.matchRemainTime = 0.1f;
        match.PlayUntil(() => match.Manager.IsPlayhighlightRunning, 30);
        List<Section> clips = Replays.highlightData!.Sections;
        // The list is emptied and refilled in place, because it is the one that the show reads.
        clips.Clear();
        Replays.GetHighlightSectionsFromMoments(
            [.. s_deeds.SelectMany(deed => Moments.Where(each => each.sectionType == deed).TakeLast(MostOfAKind))], clips);
        // The array is built before the list is cleared. A lazy query would run afterwards and
        // find no clips to copy.
        Section[] filmed = [.. clips.SelectMany(clip => Enumerable.Range(0, Pairs).Select(pair => FilmedBy(clip, pair)))];
        clips.Clear();
        clips.AddRange(filmed);

        List<string> lost = [];
        (int frames, int crowded, int crouched, float lostFor) = (0, 0, 0, 0);
        // The show starts again only after the swap, so it begins at the first of the new clips.
        for (Replays.RestartHighlight(); Replays.highlightData is { canPlay: true, isAllPlayed: false } show;)
        {
            match.Engine.Step();
            // Frames outside a section, before its start, are neither counted nor judged.
            if (show.sectionStart)
            {
                Section clip = clips[show.currentSectionIndex];
                frames++;
                crowded += Character.GetAll().Exists(other => other.charID != clip.charID && IsHuge(other)) ? 1 : 0;
                crouched += s_goals.Contains(clip.type)
                    && Character.GetAllByTeam(Character.GetByID(clip.charID)!.team).Exists(IsOnGuard) ? 1 : 0;
                // Time out of sight adds up over successive frames and falls back to zero as soon
                // as he or his shot is seen.
                lostFor = IsSeen(clip) ? 0 : lostFor + Time.Delta;

                // Who runs by right below a camera, or shoots beside it, is caught up with a moment later.
                if (lostFor > 0.2f)
                {
                    float since = GameTime.local - clip.charState.time;
                    lost.Add($"{clip.type} by {clip.charState.behaviour}, {since:0.0} s after it, {Camera.Main!.Object.Name}");
                }
            }
        }

        // Without an average of 60 frames a clip the checks below could pass on a show that hardly
        // ran.
        Assert.True(frames > 60 * clips.Count, $"Only {frames} frames of {clips.Count} clips were shown.");
        Assert.True(lost is [], string.Join('\n', lost));
        Assert.True(crowded < 0.1f * frames, $"Somebody else fills the picture in {crowded} of {frames} frames.");
        Assert.True(crouched < 0.02f * frames, $"Attackers stand on their guard in {crouched} of {frames} frames.");
    }

    [Fact]
    public void No_board_and_no_post_is_between_a_camera_and_any_place_of_the_court()
    {
        using HeadlessMatch match = new();
        // A camera missing from the scene, or one that the table doesn't name, would make the two
        // sets differ.
        Assert.Equal(
            HighlightCameraTable.GetRowList().SelectMany(row => new[] { row.FirstCamera, row.SecondCamera }).ToHashSet(),
            [.. CameraManager.Current.highlightCamList.Keys]);
        foreach ((string name, Camera camera) in CameraManager.Current.highlightCamList)
        {
            // The steps of half a metre give 29 by 23 places, 667 for each camera. Both ends are
            // reached exactly, since 0.5 has no rounding error in a float.
            for (float x = -7; x <= 7; x += 0.5f)
            {
                for (float z = 2.5f; z <= 13.5f; z += 0.5f)
                {
                    Assert.True(IsFree(camera, new Vector3(x, 0, z) + s_chest), $"{name} doesn't see ({x}, {z}).");
                }
            }

            Assert.True(IsFree(camera, Basket.Rim), $"{name} doesn't see the ring.");
        }
    }

    /// <summary>
    /// Makes a separate section for each pair, as changing cameraIndex on the shared one would
    /// alter all its clips.
    /// </summary>
    private static Section FilmedBy(Section clip, int pair) => new()
    {
        type = clip.type,
        startTime = clip.startTime,
        endTime = clip.endTime,
        charID = clip.charID,
        charState = clip.charState,
        cameraIndex = pair,
    };

    private static bool IsOnGuard(Character player) => CharacterMove.IsStance(player.animator.curAnimStateName);

    private static bool IsSeen(Section clip)
    {
        Ball ball = Ball.Current;
        // A shot whose animation has no GoalIn event counts as long as the ball is in SHOOT. With
        // a shot at 10 s and the event at 1.2 s it counts until 11.7 s.
        bool isHisShot = ball.state.behaviour == BallBehaviour.ID.SHOOT && ball.state.charID == clip.charID
            && !(BallAnimation.Find(ball.state.animation)?.FindEvent(BallAnimation.Event.GoalIn) is { } goal
                && GameTime.local > ball.state.time + goal.time + Dropped);
        return IsSeen(Character.GetByID(clip.charID)!.position + s_chest) || (isHisShot && IsSeen(ball.position));
    }

    /// <summary>
    /// Z above zero means in front of the camera. The margin of 2 percent at each edge keeps a
    /// place that is barely in the picture from counting as seen.
    /// </summary>
    private static bool IsSeen(Vector3 place) => Camera.Main is { } camera
        && camera.ToViewport(place) is { Z: > 0, X: > 0.02f and < 0.98f, Y: > 0.02f and < 0.98f }
        && IsFree(camera, place);

    /// <summary>Whether somebody is taller than three quarters of the picture.</summary>
    private static bool IsHuge(Character player)
        => player.isDrawn && Camera.Main is { } camera
            && camera.ToViewport(player.position) is { Z: > 0 } feet
            && camera.ToViewport(player.position + new Vector3(0, Tall, 0)) is { Z: > 0 } hair
            && MathF.Abs(hair.Y - feet.Y) > 0.75f
            && camera.ToViewport(player.position + s_chest).X is > 0 and < 1;

    /// <summary>
    /// Only the board and the post are obstacles here; players in the way are not considered.
    /// </summary>
    private static bool IsFree(Camera camera, Vector3 place)
    {
        Vector3 from = camera.Transform.Position;
        return !Meets(Basket.BoardLow, Basket.BoardHigh) && !Meets(Basket.PostLow, Basket.PostHigh);

        // The line is within the box from the last of its sides that it enters to the first that it leaves.
        bool Meets(Vector3 low, Vector3 high)
        {
            (Vector3 one, Vector3 other) = ((low - from) / (place - from), (high - from) / (place - from));
            (Vector3 enters, Vector3 leaves) = (Vector3.Min(one, other), Vector3.Max(one, other));
            // Shares of the way run from 0 at the camera to 1 at the place. A box 2 to 3 m off on
            // the way to a place at 10 m is entered at 0.2 and left at 0.3, so it is met. For a
            // place at 1 m the values are 2 and 3, the end is capped at 1, and the box behind the
            // place doesn't count.
            return MathF.Max(0, MathF.Max(enters.X, MathF.Max(enters.Y, enters.Z)))
                < MathF.Min(1, MathF.Min(leaves.X, MathF.Min(leaves.Y, leaves.Z)));
        }
    }
}
