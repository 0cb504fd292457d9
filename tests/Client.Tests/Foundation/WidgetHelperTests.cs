/*
 * Tests the widget helpers and the views for loading and waiting in a game without a window. Add
 * puts a widget on its own object below one shared screen. Time passes when a test runs the game
 * or steps its engine, so sliders, loading views and timed waits are checked between such runs.
 * LoadingUI and LoadingBarUI are reached through their static instances, not through Add.
 */
using Sideline;
using Xunit;

/// <summary>
/// The helpers with which screens change labels, images and sliders. Without a window each letter is ten units wide.
/// </summary>
public sealed class WidgetHelperTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly SceneObject _screen = new("Screen");

    /// <summary>
    /// Field initializers run before this, so the game already exists when the screen and its
    /// canvas are made.
    /// </summary>
    public WidgetHelperTests() => _screen.Add<Canvas>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// "a long ..." has 10 letters and fills 100 exactly. An emoji is two chars and takes 20 units:
    /// beside "emoji " and the dots, 105 - 90 = 15 are left, enough for half of one, but a pair
    /// must not be split.
    /// </summary>
    [Theory]
    [InlineData("a long review of a match", 100, "a long ...")]
    [InlineData("short", 100, "short")]
    [InlineData("emoji 😀😀😀", 105, "emoji ...")]
    public void A_text_too_wide_ends_in_dots(string text, float width, string shown)
    {
        Label label = Add<Label>();
        label.Text = text;
        Assert.Equal(shown, CommonFunc.StringEllipsis(label, width, "..."));
        // The helper returns the short text and leaves the label alone; setting it is up to the
        // caller.
        Assert.Equal(text, label.Text);
    }

    [Fact]
    public void A_name_that_gets_too_long_goes_back_to_the_last_good_one()
    {
        InputField field = Add<InputField>();
        field.Changed.Add(text => CommonFunc.OnCheckNameInput(text, field));
        // The good name has to come first, since it is what the field falls back to when the ninth
        // letter makes the text too long.
        field.Text = "abcdefgh";
        field.Text = "abcdefghi";
        Assert.Equal("abcdefgh", field.Text);
    }

    [Fact]
    public void An_image_is_darkened_once_and_gets_its_colour_back()
    {
        DrawingView image = Add<DrawingView>();
        image.Tint = new Color(1, 1, 1, 0.5f);
        CommonFunc.SetMask(image.Object, 0.5f);
        // A second mask must not darken again to 0.25. The first colour is kept for ReturnColor,
        // with its alpha.
        CommonFunc.SetMask(image.Object, 0.5f);
        Assert.Equal(new Color(0.5f, 0.5f, 0.5f), image.Tint);
        CommonFunc.ReturnColor(image.Object);
        Assert.Equal(new Color(1, 1, 1, 0.5f), image.Tint);
    }

    [Fact]
    public void What_is_greyed_out_stops_answering_with_all_that_it_holds()
    {
        Button button = Add<Button>();
        SceneObject inside = new("Inside", button.Object);
        Label label = inside.Add<Label>();
        // The label sleeps inside the button, so the helper has to reach inactive children as
        // well.
        inside.Active = false;
        CommonFunc.SetGrey(button.Object, value: true);
        Assert.True(label.IsGrey && !button.Interactable);
        CommonFunc.SetGrey(button.Object, value: false);
        Assert.True(!label.IsGrey && button.Interactable);
    }

    /// <summary>
    /// Steps are 0.02 wide, up or down, and the last one is shortened: after 0.14 comes 0.15, not
    /// 0.16. The start value is reported too.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 0.15f, new[] { 0.1f, 0.12f, 0.14f, 0.15f })]
    [InlineData(0.5f, 0.45f, new[] { 0.5f, 0.48f, 0.46f, 0.45f })]
    public void A_slider_runs_in_steps_and_stops_exactly(float from, float to, float[] values)
    {
        Slider slider = Add<Slider>();
        List<float> seen = [];
        // Rounded because repeated float steps are not exact.
        slider.Changed.Add(value => seen.Add(MathF.Round(value, 3)));
        int ends = 0;
        slider.Run(CommonFunc.UpdateSliderProcess(from, to, slider, (float _) => { }, () => ends++));
        _game.Run(0.5);
        Assert.Equal(values, seen);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void Whoever_taps_the_chosen_toggle_of_a_group_leaves_it_on()
    {
        ToggleGroup group = Add<ToggleGroup>();
        Toggle first = Add<Toggle>(toggle => toggle.Group = group);
        Toggle second = Add<Toggle>(toggle => toggle.Group = group);
        first.IsOn = true;
        second.IsOn = true;
        // Switching off the chosen toggle is refused, as the group would be left without one.
        second.IsOn = false;
        Assert.Same(second, group.Chosen);
        Assert.False(first.IsOn);
    }

    [Fact]
    public void A_toggle_switched_on_while_its_bar_rests_is_the_only_one_that_is_on()
    {
        ToggleGroup group = Add<ToggleGroup>();
        // The toggle is on before it joins the group, so the group starts with one that it did not
        // switch on itself.
        Toggle first = Add<Toggle>(toggle => (toggle.IsOn, toggle.Group) = (true, group));
        Toggle second = Add<Toggle>(toggle => toggle.Group = group);
        (first.Object.Active, second.Object.Active) = (false, false);
        // Both are inactive now. The group must still settle which one is on, and waking them must
        // not bring the first back.
        second.IsOn = true;
        (first.Object.Active, second.Object.Active) = (true, true);
        Assert.Equal((false, true), (first.IsOn, second.IsOn));
    }

    [Fact]
    public void The_frame_number_stands_still_while_it_is_told_to()
    {
        SceneObject corner = new("Rate", _screen);
        Label label = corner.Add<Label>();
        FPSDisplay display = corner.Add<FPSDisplay>();
        Slow(40, 1 / 30.0);
        Assert.Equal("30fps", label.Text);
        FPSDisplay.ShowFakeFPS();
        // Four frames of 0.1 seconds would pull the rate down to 10 if they were counted while the
        // fake number is shown.
        Slow(4, 0.1);
        FPSDisplay.ShowRealFPS();
        Slow(40, 1 / 30.0);
        Assert.InRange(display.FramesPerSec, 30, 31);
    }

    [Fact]
    public void The_loading_view_covers_a_change_of_scenes_and_goes()
    {
        bool isLoaded = false;
        UISceneMgr.instance.LoadSceneAsync(
            "gameResult", SceneLoading.LoadingType.ProgressBar, null, () => isLoaded = true);
        // The view is there at once and has to be fetched now, because it destroys itself when
        // loading is done.
        SceneLoading view = Scene.Find<SceneLoading>()!;
        // The percentage is cut, not rounded, so 100% does not show too early.
        view.SetProgress(0.999f);
        Assert.Equal("99%", view.textProgress!.Text);
        Assert.NotEmpty(view.txt_SliderLoadWord!.Text);
        // The key itself in the label would mean that the tip was not found in the language table.
        Assert.DoesNotContain("MATCHRESULTTIP", view.txt_SliderLoadWord.Text);
        _game.Run(0.5);
        Assert.True(isLoaded);
        Assert.True(view.IsDestroyed);
    }

    [Fact]
    public void The_waiting_ring_hides_itself_with_the_first_time_that_ends()
    {
        LoadingUI ring = LoadingUI.Instance!;
        Assert.False(ring.Object.Active);
        ring.Show(1);
        _game.Run(0.6);
        Assert.NotEqual(0, ring.roundTran!.Turn);
        // The second call does not lengthen the wait: after 0.6 + 0.5 = 1.1 seconds the first
        // one's end hides the ring, though the second has half a second left.
        ring.Show(1);
        _game.Run(0.5);
        Assert.False(ring.Object.Active);
        Assert.Same(ring, LoadingUI.Instance);

        // A wait that was ended has no say in the next one.
        ring.Show(1);
        _game.Run(0.6);
        // Hide cancels the running wait. Otherwise it would end 1.1 seconds after its start and
        // hide the ring of the new one, which is 0.5 seconds old.
        ring.Hide();
        ring.Show(1);
        _game.Run(0.5);
        Assert.True(ring.Object.Active);
    }

    [Fact]
    public void A_lost_connection_shows_how_often_it_was_tried()
    {
        LoadingBarUI bar = LoadingBarUI.instance!;
        Assert.False(bar.rootCamera_!.Active);
        bar.Show(isBreak: true, retryNum: 2);
        _game.Run(0.6);
        Assert.StartsWith("(2/6)", bar.txt_Des!.Text);
        // Shown again without Hide in between, the bar must take over the new count.
        bar.Show(isBreak: true, retryNum: 3);
        _game.Run(0.6);
        Assert.StartsWith("(3/6)", bar.txt_Des.Text);
        bar.Hide();
        Assert.False(bar.rootCamera_.Active);
    }

    private T Add<T>(Action<T>? prepare = null)
        where T : Component, new()
        => new SceneObject(typeof(T).Name, _screen).Add(prepare);

    /// <summary>
    /// Steps the engine with frames of a chosen length, so the frame rate is known: 1 / 30 gives
    /// thirty a second.
    /// </summary>
    private void Slow(int frames, double seconds)
    {
        for (int i = 0; i < frames; i++)
        {
            _game.Engine.Step(seconds);
        }
    }
}
