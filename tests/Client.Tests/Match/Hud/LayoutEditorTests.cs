using System.Numerics;
using Sideline;
using Zanra;
using Kind = CompositionTarget.ButtonType;

/// <summary>The editor of the on-screen controls, used with the mouse, and what a match makes of its file.</summary>
public sealed class LayoutEditorTests : IDisposable
{
    private static readonly Vector2 s_free = new(1000, 200);

    private readonly GameProcess _game = new();
    private readonly Player _player;
    private readonly CompositionSystem _editor;

    public LayoutEditorTests()
    {
        _player = new Player(_game);
        new SceneObject("Settings").Add<GotoComposition>().OnButtonPressed();
        _game.Play(0.1);
        _editor = Scene.Find<CompositionSystem>()!;
    }

    private static string SavedFile => Path.Combine(Folders.Data, CompositionSystem.ConfigFilePath);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_button_that_was_moved_and_resized_answers_there_after_a_restart()
    {
        Vector2 designed = Middle(Kind.shoot);
        Drag(Kind.shoot, s_free);
        Hold(Of("Size/Larger"), 4);
        Assert.Contains("150%", Player.Words);
        Drag(Kind.chat, new Vector2(400, 600));
        _player.Click("Commands/Save");
        Assert.Contains("Saved!", Player.Words);
        string saved = File.ReadAllText(SavedFile);
        _game.Dispose();

        using HeadlessMatch match =
            new(lobby: _ => SafeFile.Write(SavedFile, System.Text.Encoding.UTF8.GetBytes(saved)));
        match.Begin(match.User);
        Assert.Equal(
            [false, true, true, false],
            new[] { designed, s_free, s_free + new Vector2(75, 0), s_free + new Vector2(85, 0) }.Select(Shoots));

        UIControl controls = UIControl.instance!;
        controls.ApplyButtonTransform();
        controls.chatList!.Object.Active = true;
        controls.chatList.OnChatList();
        match.Play(0.1);
        Canvas.Of(controls.chatList.chatListPopUp)!.LayOut();
        Canvas.Of(controls.Object)!.LayOut();
        Assert.Equal(
            [new Vector2(400, 600), new Vector2(640, 468)],
            controls.GetButton(Kind.chat)[1..].Select(place => Vector2.Round(place!.Box.Centre)));

        bool Shoots(Vector2 point)
        {
            match.Engine.Input.TouchDown(0, point);
            match.Play(0.05);
            bool isPressed = match.User.input.circle;
            match.Engine.Input.TouchUp(0);
            match.Play(1);
            return isPressed;
        }
    }

    [Fact]
    public void The_designed_layout_is_accepted_and_looking_at_it_changes_nothing()
    {
        foreach (Kind kind in Enum.GetValues<Kind>()[..^1])
        {
            Hold(Middle(kind), 0.1);
            Assert.Equal((int)kind, _editor.targetIndex);
            Assert.DoesNotMatch(@"^$|\p{Lo}|ControlChange", _editor.buttonDescriptionText!.Text);
        }

        Assert.False(_editor.dirty);
        Assert.DoesNotContain(_editor.buttons, control => control.Object.GetInChildren<Touchable>() is { TakesFocus: true });
        _player.Click("Commands/Save");

        CompositionSystem.ConfigData saved = CompositionSystem.GetConfigData()!;
        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 7], saved.buttonType);
        Assert.All(saved.buttonScale, scale => Assert.Equal(1, scale));
        Assert.Equal(new Vector2(-76, 80), saved.buttonPosition[(int)Kind.shoot]);
    }

    [Theory]
    [InlineData(10, true)]
    [InlineData(11, false)]
    public void Buttons_that_overlap_are_marked_and_refused(float overlap, bool isSaved)
    {
        Drag(Kind.pass, s_free);
        Drag(Kind.dribble, s_free + new Vector2(78 - overlap, 0));
        _player.Click("Commands/Save");

        Color frame = _editor.buttons[(int)Kind.pass].Find(CompositionSystem.BoundsName)!.Get<DrawingView>()!.Tint;
        Assert.Equal(
            (isSaved, isSaved, isSaved),
            (File.Exists(SavedFile), !_editor.dirty, frame != _editor.boundsPellet.intersectColor));
    }

    [Theory]
    [InlineData(Kind.pass, 1279, 719, 1229, 669)]
    [InlineData(Kind.pass, 320, 110, 333, 147)]
    [InlineData(Kind.joyStick, 600, 600, 147, 581)]
    public void A_control_stays_where_it_may_be(Kind kind, float x, float y, float endX, float endY)
    {
        Drag(kind, new Vector2(x, y));
        Assert.Equal(new Vector2(endX, endY), Vector2.Round(Middle(kind)));
    }

    [Theory]
    [InlineData("Larger", 0.1, "102%")]
    [InlineData("Larger", 0.3, "102%")]
    [InlineData("Smaller", 0.52, "94%")]
    [InlineData("Slider", 0.1, "100%")]
    public void A_tap_is_one_step_and_a_hold_repeats(string tool, double seconds, string size)
    {
        Hold(Middle(Kind.joyStick), 0.1);
        Hold(Of($"Size/{tool}"), seconds);
        Assert.Equal((size, size != "100%"), (_editor.targetScaleTextView!.Text, _editor.dirty));

        _player.Click("Commands/Reset");
        Assert.Equal(
            (-1, Vector3.One), (_editor.targetIndex, _editor.buttons[(int)Kind.joyStick].Transform.LocalScale));
    }

    [Theory]
    [InlineData("Yes", true)]
    [InlineData("No", false)]
    public void Who_leaves_with_changes_is_asked(string answer, bool isSaved)
    {
        Drag(Kind.vimor, s_free);
        _player.Press(Key.Escape);
        _player.Click($"Buttons/{answer}");
        _game.Play(0.1);

        Assert.Equal((true, isSaved), (_editor.IsDestroyed, File.Exists(SavedFile)));
        Assert.Empty(_game.Problems);
    }

    [Fact]
    public void The_back_key_takes_the_question_away_and_leaves_the_changes()
    {
        Drag(Kind.vimor, s_free);
        _player.Press(Key.Escape);
        _game.Play(1);
        _player.Press(PadButton.B);
        _game.Play(1);
        Assert.Equal((false, true, false), (_editor.optionPanel!.isOn, _editor.dirty, _editor.IsDestroyed));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_reset_the_layout_is_only_asked_if_another_is_saved(bool hasSaved)
    {
        Drag(Kind.vimor, s_free);
        Assert.True(!hasSaved || _editor.SaveConfig());
        _player.Click("Commands/Reset");
        _player.Press(Key.Escape);
        _game.Play(0.1);
        Assert.Equal((hasSaved, !hasSaved), (Player.Words.Contains("Save these changes?"), _editor.IsDestroyed));
    }

    [Fact]
    public void A_layout_that_cannot_be_written_is_not_called_saved()
    {
        Directory.CreateDirectory(SavedFile);
        Drag(Kind.vimor, s_free);
        _player.Click("Commands/Save");

        Assert.True(_editor.dirty);
        Assert.StartsWith("The layout could not", _editor.optionPanel!.contentText!.Text);
    }

    [Theory]
    [InlineData("""{"buttonPosition":[{"x":-300,"y":400}],"buttonScale":[1.25],"buttonType":[0]}""", true)]
    [InlineData("""{"buttonPosition":[{"x":-300,"y":400}],"buttonScale":[],"buttonType":[0]}""", false)]
    [InlineData("""{"buttonPosition":[{"x":1e99,"y":400}],"buttonScale":[1],"buttonType":[0]}""", false)]
    [InlineData("""{"buttonPosition":[7],"buttonScale":[1],"buttonType":[0]}""", false)]
    [InlineData("""{"buttonPosition":[{"x":-300,"y":400}],"buttonScale":[0],"buttonType":[0]}""", false)]
    [InlineData("""{"buttonPosition":[{"x":-300,""", false)]
    [InlineData("[]", false)]
    [InlineData("", false)]
    public void A_short_file_moves_what_it_names_and_a_broken_one_nothing(string text, bool isUsed)
    {
        Vector2 pass = Middle(Kind.pass), shoot = Middle(Kind.shoot);
        SafeFile.Write(SavedFile, System.Text.Encoding.UTF8.GetBytes(text));
        _editor.LoadConfig();

        Assert.Equal((isUsed ? new Vector2(980, 320) : pass, shoot), (Middle(Kind.pass), Middle(Kind.shoot)));
    }

    [Fact]
    public void Over_a_match_the_editor_takes_the_place_of_the_controls_and_hands_them_back_arranged()
    {
        _game.Dispose();
        using HeadlessMatch match = new();
        match.Begin(match.User);
        CompositionSystem editor = AssetBundleLoader
            .LoadPrefab("Assets/ZanraGame/Res/UIResources/Prefabs/Button DIY.prefab")!.Copy(null)
            .Get<CompositionSystem>()!;
        match.Play(0.1);
        UIJoystick stick = UIJoystick.Current;

        editor.Show();
        editor.SetTargetIndex((int)Kind.shoot);
        editor.SetTargetScale(1.5f);
        editor.ExitInternal();
        Assert.Equal(1, editor.buttons[(int)Kind.shoot].Transform.LocalScale.X);

        editor.Show();
        Assert.False(stick.Object.Active);
        editor.SetTargetIndex((int)Kind.joyStick);
        editor.SetTargetScale(0.5f);
        editor.OnSaveButtonPress();
        match.Engine.Input.TouchDown(0, new Vector2(147 + 60, 581));
        match.Play(0.2);

        Assert.False(editor.layoutUI!.Active);
        Assert.Equal(0.6f, stick.GetMoveAmount().X, 0.01f);
        Assert.Equal(60, stick.thumb.Get<Place>()!.Shift.X * stick.Transform.LocalScale.X, 0.1f);
        Assert.Equal(0.5f, stick.Transform.LocalScale.X);
    }

    private static Vector2 Of(string path) => Player.Seen(path)!.Get<Place>()!.Box.Centre;

    private Vector2 Middle(Kind kind)
    {
        _editor.Get<Canvas>()!.LayOut();
        return _editor.buttons[(int)kind].Box.Centre;
    }

    private void Drag(Kind kind, Vector2 to) => Hold(Middle(kind), 0.05, to);

    private void Hold(Vector2 point, double seconds, Vector2? thenTo = null)
    {
        _game.Engine.Input.TouchDown(0, point);
        _game.Play(seconds);
        if (thenTo is { } to)
        {
            _game.Engine.Input.TouchMove(0, to);
            _game.Play(0.05);
        }

        _game.Engine.Input.TouchUp(0);
        _game.Play(0.05);
    }
}
