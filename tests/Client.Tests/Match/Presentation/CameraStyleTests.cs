/*
 * Measures what the selectable camera styles show, by projecting players, ball and rim into the
 * viewport and testing whether they fall inside it. Some tests play whole matches and count
 * frames, others put players and ball at awkward places and let the camera settle first. Further
 * tests cover how a style is switched, stored and restored, and how the camera components adapt to
 * the size of the screen. The static accessors read the running match, so they are valid only
 * while a test holds one.
 */
using System.Numerics;
using Sideline;
using Zanra;
using Style = Zanra.CameraDirectSwitch.CameraDirectTypes;

/// <summary>The styles that the user chooses among, and how well they keep the play in the picture.</summary>
public sealed class CameraStyleTests
{
    private static Camera View => CameraManager.Current.defaultCamera!;

    private static CameraDirectSwitch Styles => Scene.Find<CameraDirectSwitch>()!;

    private static UIInMatchOptions Options => Scene.Find<UIGame>()!.option!;

    /// <summary>
    /// Four seeded matches of 9000 frames each are played with the AI in the user's place, and only
    /// frames in live play are counted. The limits are shares of those frames: with 10001 live
    /// frames the user may be out of view in 10 at most.
    /// </summary>
    [Fact]
    public void The_default_style_keeps_the_play_in_view()
    {
        (int live, int own, int play, int all, int running) = (0, 0, 0, 0, 0);
        for (ulong seed = 1; seed <= 4; seed++)
        {
            using HeadlessMatch match = new(seed, QuickStart.GameMode._3v3);
            match.SkipOpening();
            match.User.charType = CharacterType.AI_ORIGINAL;
            match.User.HandOver(toUser: false, toAI: true);
            for (int frame = 0; frame < 150 * 60; frame++)
            {
                match.Engine.Step();
                if (match.State is GameBehaviour.ID.Playing or GameBehaviour.ID.BallClear)
                {
                    live++;
                    running += match.User.input.isMoving ? 1 : 0;
                    own += IsSeen(match.User) ? 1 : 0;
                    // A loose ball has no owner, and a missing player counts as seen, so then the
                    // ball's place alone decides.
                    play += IsSeen(match.Ball.position) && IsSeen(match.Ball.owner) ? 1 : 0;
                    all += Character.GetAll().TrueForAll(IsSeen) ? 1 : 0;
                }
            }
        }

        Assert.True(live > 10000, $"Only {live} frames were live.");
        // A user who stands still would be easy to keep in view, so the shares mean something only
        // if he runs in more than a fifth of the frames.
        Assert.True(running > live / 5, $"The user ran in {running} of {live} frames.");
        Assert.True(own >= 0.999 * live, $"The user was seen in {own} of {live} frames.");

        // A ball that flies to one corner of the near side while the user stands in the opposite one leaves the picture.
        Assert.True(play >= 0.98 * live, $"The ball and its holder were seen in {play} of {live} frames.");
        Assert.True(all >= 0.9 * live, $"All six were seen in {all} of {live} frames.");
    }

    /// <summary>
    /// Some misses roll into a corner of the near side, also into the one that the player is not in, and a rival takes them.
    /// </summary>
    [Theory]
    [InlineData(-7.9f, 1280)]
    [InlineData(7.9f, 1280)]
    [InlineData(-6.3f, 1720)]
    public void The_ball_stays_in_view_beside_the_player(float corner, int width)
    {
        using HeadlessMatch match = new();
        // The width is set before the match begins. At a height of 720, the widths 1280 and 1720
        // give a usual and a much wider picture.
        match.Engine.ScreenSize = new Vector2(width, 720);
        match.Begin(match.User);
        // The player's places lead from the near corner opposite the ball, over the middle, to the
        // far end on the ball's own side.
        foreach ((float x, float z) in new[] { (-corner, 2.3f), (-corner, 5f), (0f, 9f), (corner, 9f), (corner, 12f) })
        {
            // Each round starts afresh: the rival is moved far from the ball, and the attack clock
            // is set to 20 so that it outlasts the 4 that are played.
            match.Bench(match.Opponent, 0, 12);
            match.Host.state.attackRemainTime = 20;
            match.Place(match.User, Math.Clamp(x, -7.5f, 7.5f), z);
            match.Host.ResetBallPosition(new Vector3(corner, 0.2f, 2.1f), GameTime.local);
            match.Play(2.5);
            // Had someone picked the ball up, the first check would no longer be about a loose
            // ball.
            Assert.True(match.Ball.IsLooseBall());
            Check("loose");
            match.Place(match.Opponent, Math.Clamp(corner, -7.5f, 7.5f), 2.5f);
            match.GiveBall(match.Opponent);
            match.Play(1.5);
            Check("the rival's");

            void Check(string ball)
            {
                Assert.True(IsSeen(match.Ball.position), $"It is {ball} and out of the picture, and he stands at ({x}, {z}).");
                Assert.True(IsSeen(match.User), $"It is {ball}, and he is out of the picture at ({x}, {z}).");
            }
        }
    }

    [Fact]
    public void The_options_go_through_every_style_and_each_shows_player_and_rim_with_the_stick_unturned()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        match.Bench(match.Opponent, 3, 9);
        // Taken in the style that the match starts with, as the direction that a forward stick
        // must keep in all the others.
        Vector3 ahead = match.User.Get<UserControl>()!.GetModifiedMoveFromInput(Vector2.UnitY);
        HashSet<(Vector3, float)> views = [];
        // The match starts in the default style, so the first change leads to the second value and
        // the last one back to the default. A style that is skipped or comes out of order fails at
        // the first assertion.
        foreach (Style style in Enum.GetValues<Style>().Skip(1).Append(Style.Default))
        {
            Options.OnCameraModeChanged();
            Styles.Swith();
            match.Play(0.1);
            Assert.Equal(style, Styles.currentSequence);
            Assert.Equal((int)style, Preferences.Current.Get(CommonData.SetCameraMode, -1));
            Assert.Equal(Localization.Localize($"ingame_camera_{(int)style}"), Options.cameraModeText.Text);
            foreach ((float x, float z) in new[] { (-6.5f, 3.5f), (6.5f, 12.5f), (6.5f, 3.5f), (0f, 8f) })
            {
                match.Host.state.attackRemainTime = 20;
                match.Place(match.User, x, z);
                match.Play(2.5);
                Assert.True(IsSeen(match.User) && IsSeen(Basket.Rim), $"{style} loses him or the rim at ({x}, {z}).");
            }

            Assert.Equal(ahead, match.User.Get<UserControl>()!.GetModifiedMoveFromInput(Vector2.UnitY));
            // Add returns false for a view that is already in the set. Each style is recorded with
            // the player at the last place, (0, 8), so differences come from the style and not
            // from where he stands.
            Assert.True(views.Add((View.Transform.Position, View.FieldOfView)), $"{style} is no view of its own.");
        }
    }

    [Fact]
    public void A_match_begins_in_the_stored_style_as_if_it_had_been_chosen_there()
    {
        foreach (Style style in Enum.GetValues<Style>())
        {
            using HeadlessMatch match = new(lobby: _ => Preferences.Current.Set(CommonData.SetCameraMode, (int)style));
            match.Begin(match.User);
            match.Bench(match.Opponent, 3, 9);
            match.Place(match.User, 0, 6);
            match.Play(3);
            Assert.Equal(style, Styles.currentSequence);
            float stored = View.ToViewport(Basket.Rim).Y;

            // The style is already the current one, so the first change is forced; after it the
            // loop goes on until the style comes round again. The picture reached by choosing is
            // then compared with the one that was loaded.
            for (int change = 0; change == 0 || Styles.currentSequence != style; change++)
            {
                Styles.Swith();
                match.Play(0.5);
            }

            match.Place(match.User, 0, 6);
            match.Play(3);
            Assert.Equal(View.ToViewport(Basket.Rim).Y, stored, 0.03f);
            match.Hold(Key.O, 0.1);
            Assert.Equal(Localization.Localize($"ingame_camera_{(int)style}"), Options.cameraModeText.Text);
        }
    }

    [Fact]
    public void A_style_that_no_longer_exists_gives_way_to_the_usual_one()
    {
        using HeadlessMatch match = new(lobby: _ => Preferences.Current.Set(CommonData.SetCameraMode, 77));
        match.Begin(match.User);
        Assert.Equal(Style.Default, Styles.currentSequence);
    }

    /// <summary>
    /// Null means that the picture is drawn at the full height of the screen. The height 1440
    /// appears with 1080 lines, while the upright 1440 by 2560 screen is left alone.
    /// </summary>
    [Theory]
    [InlineData(2048, 1536, 1050)]
    [InlineData(2560, 2048, 1024)]
    [InlineData(2560, 1440, 1080)]
    [InlineData(2560, 1600, 1050)]
    [InlineData(1920, 1080, null)]
    [InlineData(1024, 768, null)]
    [InlineData(1440, 2560, null)]
    public void A_large_screen_is_drawn_with_fewer_lines_while_the_match_lasts(int width, int height, int? lines)
    {
        using TestGame game = new();
        SceneObject eye = new("Eye");
        eye.Add<Camera>();
        eye.Add<CameraResolution>();
        game.Run(0.1);
        Assert.Null(game.Engine.PictureHeight);

        game.Engine.ScreenSize = new Vector2(width, height);
        game.Run(0.1);
        Assert.Equal(lines, game.Engine.PictureHeight);

        // No frame is run after this, so the component has to lift the limit as it is destroyed.
        eye.DestroyNow();
        Assert.Null(game.Engine.PictureHeight);
    }

    [Fact]
    public void A_reduced_picture_still_shows_every_layer_that_the_view_has()
    {
        using TestGame game = new();
        game.Engine.ScreenSize = new Vector2(1600, 900);
        Camera camera = new SceneObject("Eye").Add<Camera>();
        Figure ball = new SceneObject("Ball") { Layer = Layer.Named("Ball") }.Add<Figure>();
        CameraResolution resolution = camera.Object.Add<CameraResolution>();
        resolution.Init();

        resolution.SetResolutionHeight(720);
        // The width follows the screen's shape: 1600 * 720 / 900 = 1280.
        Assert.Equal((1280, 720), (resolution.m_CurrentScreenWidth, game.Engine.PictureHeight));
        Assert.True(camera.Sees(ball) && !camera.CullingMask.Has(ball.Object.Layer));
        // While the picture is reduced, the component's mask decides what is seen, and the
        // camera's own mask lacks the layer.
        resolution.CullingMask = ~(LayerMask)ball.Object.Layer;
        Assert.False(camera.Sees(ball));

        // More lines than the 900 of the screen end the reduction, and the camera gets the
        // component's mask, including the change made meanwhile.
        resolution.SetResolutionHeight(2000);
        Assert.Null(game.Engine.PictureHeight);
        Assert.Equal(resolution.CullingMask, camera.CullingMask);
    }

    /// <summary>
    /// The orthographic size is half the height of the view. At 1024 by 768, size 5 gives a half
    /// width of 6.67, which is enough. At 900 by 1600 it would give 2.81, so the size grows to 9.6,
    /// whose half width is 9.6 * 0.5625 = 5.4. The point at 5.39 therefore lies just inside the
    /// edge.
    /// </summary>
    [Theory]
    [InlineData(1024, 768, 5)]
    [InlineData(900, 1600, 9.6f)]
    public void A_flat_view_is_widened_until_its_least_width_fits(int width, int height, float size)
    {
        using TestGame game = new();
        game.Engine.ScreenSize = new Vector2(width, height);
        Camera camera = new SceneObject("Eye").Add<Camera>(flat => flat.OrthographicSize = 5);
        camera.Object.Add<CameraSet>();
        game.Run(0.1);

        Assert.Equal(size, camera.OrthographicSize, 1e-4f);
        Assert.InRange(camera.ToViewport(new Vector3(5.39f, 0, 30)).X, 0.9f, 1);
    }

    /// <summary>
    /// A player counts as seen when both his feet and a point two units above them are in the
    /// picture.
    /// </summary>
    private static bool IsSeen(Character? player)
        => player == null || (IsSeen(player.position) && IsSeen(player.position + new Vector3(0, 2, 0)));

    /// <summary>
    /// Z must be positive because a point behind the camera can also project to X and Y between 0
    /// and 1.
    /// </summary>
    private static bool IsSeen(Vector3 place) => View.ToViewport(place) is { Z: > 0, X: > 0 and < 1, Y: > 0 and < 1 };
}
