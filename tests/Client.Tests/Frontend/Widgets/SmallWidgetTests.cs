using System.Numerics;
using Sideline;

/// <summary>The charts, inputs, fitting texts and lobby parts on their pages.</summary>
public sealed class SmallWidgetTests : WidgetSceneTests
{
    [Fact]
    public void A_radar_puts_each_value_on_its_axis_and_ignores_too_few()
    {
        Open("Shapes");
        ZanraRadarChart chart = At<ZanraRadarChart>("Radar/Chart");
        chart.Refresh([0.5, 1, 0]);
        chart.Refresh([1, 1]);

        Assert.Equal([default, new(0, 54, 0), new(96, -46, 0), default], chart.vertexes);
        Assert.Equal(3 + (7 * 2), chart.Build().Triangles.Count);
        Assert.Equal([new(0, 1), new(10, 1), new(10, -1), new(0, -1)], FlatMesh.Stroke(default, new(10, 0), 2));
    }

    [Fact]
    public void A_dashed_curve_is_half_gaps_and_a_tiled_picture_keeps_its_pixels()
    {
        Open("Shapes");
        Graphics.Curve curve = At<Graphics.Curve>("Curve/Rising");
        (curve._len1, curve._len2) = (0.1f, 0.2f);
        FlatMesh mesh = curve.Build();

        Assert.InRange(mesh.Corners.Count(corner => corner.Color.Alpha == 0) / (float)mesh.Corners.Count, 0.4f, 0.55f);
        Assert.Equal(new Vector2(-115, -90), mesh.Corners[0].Position);
        Assert.Equal(new Vector2(2.5f, 2), At<PictureView>("Tiles/Picture").Tiles);
    }

    [Fact]
    public void Drop_downs_show_their_further_texts_and_tell_their_script()
    {
        Open("Shapes");
        User.Click("Detailed/Choice");
        Assert.Equal(
            ["Pico", "PG", "172", "Tank", "C", "208", "Jade", "SF", "190"],
            User.See("Detailed/Choice/List").GetAllInChildren<Label>().Select(label => label.Text));

        User.Click("Plain/Choice");
        Assert.Equal("up", At<Icon>("Plain/Choice/Arrow").Id);
        User.Press(Key.Escape);
        Assert.False(At<DropDown>("Plain/Choice").IsOpen);
        Assert.Equal("down", At<Icon>("Plain/Choice/Arrow").Id);
    }

    [Fact]
    public void A_video_ends_once_however_often_it_was_loaded_and_a_bad_one_fails()
    {
        Open("Shapes");
        EngineVideoCtrl video = At<EngineVideoCtrl>("Video/Picture");
        string path = Path.Combine(Folders.Cache, "bounce.video");
        List<string> heard = [];
        video.SetVideoEndCallBack((_, kind, _) => heard.Add($"{kind}"));
        video.SetVideoErrorCallBack((_, kind, code) => heard.Add($"{kind} {code}"));
        File.WriteAllBytes(path + ".cut", File.ReadAllBytes(path)[..^9]);
        foreach (string each in (string[])[path, path + ".cut", path + ".none", "no address"])
        {
            int before = heard.Count;
            video.Load(each);
            User.WaitFor(() => heard.Count > before);
            Play(5);
        }

        Assert.Equal(["FinishedPlaying", "Error LoadFailed", "Error LoadFailed", "Error LoadFailed"], heard);
        Assert.Equal(256, At<PictureView>("Video/Picture").Picture?.Width);
    }

    [Fact]
    public void Emoji_are_dropped_until_the_patterns_are_cleared()
    {
        Open("Shapes");
        UIInputField field = At<UIInputField>("Filter/Field");
        User.Type("Filter/Field", "A😀\u2702❤️👩‍👧球");
        Assert.Equal("A球", field.Text);
        field.ClearPatterns("");
        User.Type("Filter/Field", "😀");
        Assert.Equal("😀", field.Text);
    }

    [Fact]
    public void A_clicked_suggestion_goes_into_the_field()
    {
        Open("Shapes");
        User.Type("Complete/Field", "Dunk");
        List<string> names = [.. User.See("Found/Names").GetAllInChildren<Label>().Select(label => label.Text)];
        Assert.All(names, name => Assert.Contains("Dunk", name, StringComparison.Ordinal));

        User.See("Found/Names").Children[1].Name = "Second";
        User.Click("Names/Second");
        Assert.Equal(names[1], At<InputField>("Complete/Field").Text);
        User.Type("Complete/Field", "");
        Assert.Null(Player.Seen("Complete/Found"));
    }

    [Fact]
    public void Backgrounds_follow_their_texts_up_to_their_limit()
    {
        Open("Helpers");
        At<HelpersTour>("WidgetTour/Helpers").StopRoutines();
        Canvas.Of(User.See("Bubble"))?.LayOut();
        Label words = At<Label>("Bubble/Back/Words");
        Assert.Equal(words.PreferredSize.X + 32, At<Place>("Bubble/Back").Box.W, 0.01);
        Assert.Equal(At<Label>("Tag/Words").PreferredSize.X + 40, At<Place>("Tag/Back").Box.W, 0.01);

        float chat = At<Place>("Chat/Back").Box.W;
        words.Text = new string('W', 80);
        ZanraText line = At<ZanraText>("Chat/Words");
        (line.Text, line.RealWidth) = ("", 1);
        Play(2);
        Canvas.Of(words.Object)?.LayOut();
        Box bubble = At<Place>("Bubble/Back").Box;
        Assert.Equal((216, chat), (bubble.W, At<Place>("Chat/Back").Box.W));
        Assert.Equal(bubble.Right + (0.36 * 72), At<Place>("Bubble/Face").Box.Centre.X, 0.1);
    }

    [Fact]
    public void The_developers_keys_play_their_moves()
    {
        Open("Helpers");
        Animator body = At<FigureView>("Keys/Figure").Stage.GetInChildren<Animator>(inactiveToo: true)!;
        User.Press(Key.A);
        Assert.Equal("drivein_left", body.CurrentState().Name);
        User.Press(Key.S);
        Play(10);
        Assert.Equal("crossover_right", body.CurrentState().Name);
    }

    [Fact]
    public void Entries_follow_closed_features_and_the_level()
    {
        Open("Lobby");
        LobbyTour tour = At<LobbyTour>("WidgetTour/Lobby");
        Button mode = At<Button>("Level/Mode");
        DrawingView entry = At<DrawingView>("Switches/Darkens");
        tour.CloseFeatures(true);
        tour.CloseFeatures(true);
        Assert.Equal((new Color(0.5f, 0.5f, 0.5f), false), (entry.Tint, mode.Interactable));
        Assert.Null(Player.Seen("Hides/Entry"));

        tour.CloseFeatures(false);
        User.See("Hides/Entry");
        User.Click("Level/Mode");
        Assert.Equal((Color.White, true), (entry.Tint, mode.IsGrey));
        User.Click("Level/Mode");
        Assert.False(mode.IsGrey);
    }

    [Theory]
    [InlineData("h3", "A: h A: h A: h")]
    [InlineData("h3 g1", "A: h A: g")]
    [InlineData("h1 n _ m", "n m A: h")]
    public void The_marquee_shows_notices_first_and_repeats_only_the_last_horn(string queued, string shown)
    {
        foreach (string line in queued.Split(' '))
        {
            PublicGameData.addNotice(line.Length == 2 ? new(2, line[..1], "A", line[1] - '0') : new(1, line.Trim('_')));
        }

        GameMarquee banner = GameMarquee.instance!;
        List<string> seen = [];
        for (float last = 0; PublicGameData.noticeList.Count > 0 && seen.Count < 9;)
        {
            Play(30);
            float x = banner.txt_content.Transform.LocalPosition.X;
            seen.AddRange(x > last && banner.obj_Notice.Active ? [banner.txt_content.Text] : []);
            last = x;
        }

        Assert.Equal(shown, string.Join(' ', seen));
        Assert.False(banner.obj_Notice.Active);
    }

    [Fact]
    public void The_effects_blur_and_shake_the_picture_and_leave_it_as_it_was()
    {
        Open("Lobby");
        User.Click("Effects/Open");
        User.WaitFor(() => Camera.Main?.Jolt.X is not (null or 0));
        Camera eye = Camera.Main!;
        User.WaitFor(() => eye.Blur is { Strength: > 1 });
        Assert.InRange(eye.Blur!.Value.Centre.X, 0.55f, 0.6f);
        Play(130);
        Assert.Equal((null, Vector2.Zero), (eye.Blur, eye.Jolt));

        User.Drag("EffectTour/Drag", new Vector2(40, 0), frames: 4);
        Assert.Equal(-40, Scene.Find("Stage/Drag/Spark")!.Transform.LocalAngles.Y, 0.1);
        User.Click("EffectTour/Back");
        User.WaitFor(() => eye.IsDestroyed);
    }
}
