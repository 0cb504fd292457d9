/*
 * Tests the helpers that screens use: restarting tweens by id, sliding lists in, finding objects,
 * taking a picture, and updating a player's record. A bare Engine is stepped by hand through Run,
 * so no real time passes. Call makes callbacks that note their names in _calls, which lets a test
 * check both whether and in what order they came. Screen makes the paused tweens that CommonFunc
 * then finds by id.
 */
using System.Numerics;
using Sideline;

public sealed class PresentationTests : IDisposable
{
    private readonly Engine _engine = new();
    private readonly List<string> _calls = [];

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_screen_restarts_its_animation_and_hears_of_its_end()
    {
        Screen("In", 0.2);
        AudioSwitch owner = new SceneObject("Owner").Add<AudioSwitch>();
        CommonFunc.TweenRestartById("Missing", Call("before"), Call("start"), Call("after"), owner);
        // When no tween has the id, only the first callback is made.
        Assert.Equal(["before"], _calls);

        CommonFunc.TweenRestartById("In", Call("1"), Call("2"), Call("3"), owner);
        // This restart comes before the first animation has ended, so the end belongs to "4" and
        // "3" is never called.
        CommonFunc.TweenRestartById("In", afterCall: Call("4"), owner: owner);
        Run(0.4);
        Assert.Equal(["before", "1", "2", "4"], _calls);

        owner.Object.Active = false;
        CommonFunc.TweenRestartById("In", afterCall: Call("never"), owner: owner);
        // An inactive owner cannot wait for an end. This overload makes its call all the same and
        // puts up with the null in the list; that it is the last entry shows "never" did not
        // follow.
        CommonFunc.TweenRestartById(owner, [null, .. CommonFunc.GetTweensList("In")], "In", Call("at once"));
        Run(0.4);
        Assert.Equal("at once", _calls[^1]);
    }

    [Fact]
    public void Two_animations_go_together_only_when_the_first_is_one()
    {
        Tween second = Screen("B", 1);
        Screen("A", 1);
        CommonFunc.RestartTweenPair("A", "B");
        Assert.True(second.IsPlaying);
        second.Pause();
        // A second tween named "A" makes the id ambiguous, and then B is left alone. B was paused
        // before, so a restart would show.
        Screen("A", 1);
        CommonFunc.RestartTweenPair("A", "B");
        Assert.False(second.IsPlaying);
    }

    [Fact]
    public void Lists_slide_in_to_their_places()
    {
        Transform list = new SceneObject("List").Transform;
        CommonFunc.AddTweenAnimationHorizontal(list, 500, -112);
        Run(0.2);
        // Called again in the middle of a slide, it begins anew at 500. The offset counts the
        // other way, so -112 ends at 112.
        CommonFunc.AddTweenAnimationHorizontal(list, 500, -112);
        Assert.Equal(500, list.LocalPosition.X);
        Run(0.6);
        Assert.Equal(112, list.LocalPosition.X);
        CommonFunc.AddTweenAnimation(list, 1500, 7);
        Assert.Equal(1500, list.LocalPosition.X);
        Run(0.6);
        // Here the last argument is the height to rest at, and x runs from 1500 to 0.
        Assert.Equal(new Vector3(0, 7, 0), list.LocalPosition);
    }

    [Fact]
    public void Objects_are_found_in_their_own_ways()
    {
        SceneObject root = new("Root");
        SceneObject asleep = new("Asleep", root) { Active = false };
        SceneObject shadow = new("Shadow", asleep);
        shadow.Add<AudioSwitch>();
        Assert.Same(shadow, CommonFunc.FindChild("Shadow", root));
        // Shadow is a grandchild below an inactive object. FindChild and FindChildComponent reach
        // it, FindChildByName does not.
        Assert.Null(CommonFunc.FindChildByName(root, "Shadow"));
        Assert.Same(shadow.Get<AudioSwitch>(), CommonFunc.FindChildComponent<AudioSwitch>(root));
        // The search leaves out the object it starts from, although that one has the component.
        Assert.Null(CommonFunc.FindChildComponent<AudioSwitch>(shadow));
    }

    [Fact]
    public void A_part_of_the_screen_becomes_a_file()
    {
        _engine.ScreenReader = ()
            => Picture.Paint(
                40, 30, (x, y) => new Rgba((byte)(x >= 10 && x < 30 && y >= 5 && y < 20 ? 255 : 0), 0, 0, 255));
        // The red block covers rows 5 to 19 of 30. The rect counts y from the opposite edge, so it
        // begins at 30 - 20 = 10.
        Vector4 rect = new(10, 10, 20, 15);
        string file = CommonFunc.GetDefaultFilePath() + "Shot4Share.jpg";
        new SceneObject("Screen").Add<AudioSwitch>()
            .Run(CommonFunc.CaptureByRect(file, CommonFunc.CreateTexture2D(rect), rect, Call("done")));
        Run(0.1);
        Assert.Equal(["done"], _calls);
        Picture shot = PictureFile.Read(File.ReadAllBytes(file))!;
        Assert.Equal((20, 15), (shot.Width, shot.Height));
        // JPEG loses a little, so red only has to be strong and not exactly 255.
        Assert.All(shot.Pixels, pixel => Assert.True(pixel.R > 200));
        Assert.Null(PictureFile.Read([1, 2, 3]));

        Picture half = CommonFunc.ScaleTexture(shot, 10, 7, file);
        Assert.Equal((10, 7), (half.Width, half.Height));
    }

    [Fact]
    public void A_players_record_keeps_its_identity()
    {
        LobbyPlayerData first = new() { Rate = 0.5f };
        Dictionary<int, LobbyPlayerData> records = new Dictionary<int, LobbyPlayerData>()
            .LobbyPlayerDataAddOrReplace(1, first)
            .LobbyPlayerDataAddOrReplace(1, new LobbyPlayerData { PlayerName = "A", WinNum = 3, Rate = 0.6f });
        // The new values are copied into the record that is already there, so whoever holds it
        // sees them. Its old Rate of 0.5 moves to preRate.
        Assert.Same(first, records[1]);
        Assert.Equal(("A", 3, 0.6f, 0.5f), (first.PlayerName, first.WinNum, first.Rate, first.preRate));
    }

    /// <summary>
    /// The tween waits paused and outlives its end, so that it can be found and restarted again.
    /// </summary>
    private Tween Screen(string id, double seconds) => Tween.To(
        new SceneObject(id).Transform,
        seconds,
        new TweenSettings { Id = id, StartsPaused = true, EndsWhenComplete = false }.Add("localPosition", Vector3.One));

    private Action Call(string name) => () => _calls.Add(name);

    /// <summary>
    /// Counts 60 frames to a second, rounded: 0.1 seconds are 6 steps.
    /// </summary>
    private void Run(double seconds)
    {
        for (int frames = (int)Math.Round(seconds * 60); frames > 0; frames--)
        {
            _engine.Step();
        }
    }

    /// <summary>
    /// Has no behaviour of its own. It serves as an owner that can run routines and as a component
    /// to search for.
    /// </summary>
    private sealed class AudioSwitch : Component;
}
