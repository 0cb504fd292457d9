/*
 * Drives animations step by step and compares positions, colours and picture numbers with what
 * must hold at that moment. A test opens a page of the widget scene or builds an object of its
 * own, starts the motion by a click or a call, and lets time pass through Play, whose argument
 * counts engine steps. Those counts stand for durations, so a change to an animation's length or
 * to the step shifts the expected values.
 */
using System.Numerics;
using Sideline;

public sealed class TweenComponentTests : WidgetSceneTests
{
    [Fact]
    public void A_move_obeys_its_switch_its_pause_and_the_callback_that_it_was_started_with()
    {
        TweenPosition move = new SceneObject("Thing").Add<TweenPosition>(made => made.isStart = false);
        (move.isRelative, move.time, move.target_v) = (true, 0.1f, new Vector3(0, -18, 0));
        move.Init();
        move.Excute();
        move.Play();
        int ends = 0;
        // The callback is set after Play has begun the move, so this run reaches -18 without
        // calling it; the count rises to 1 only with the next start.
        move.SetOnComplet(() => ends++);
        Play(10);
        Assert.Equal((-18f, 0), (move.Transform.LocalPosition.Y, ends));

        move.isEffect = true;
        move.SetStringID("back");
        move.BearInit();
        move.Pause();
        // Excute has no effect while the move is paused, so Y is still -18 ten steps later.
        // TweenPlay with the ID set above gets it going.
        move.Excute();
        Play(10);
        Assert.Equal(-18, move.Transform.LocalPosition.Y);
        move.TweenPlay("back");
        Play(10);
        Assert.Equal((0f, 1), (move.Transform.LocalPosition.Y, ends));
    }

    [Fact]
    public void Queued_effects_wait_for_each_other_and_end_as_they_began()
    {
        Open("Motion");
        Icon second = At<Icon>("Queue/Second");
        User.Click("Queue/Play");
        // The steps add up: after 12 the second icon is untouched, after 32 it is partly faded,
        // after 62 the third one's width is changing, and after 102 everything is back.
        Play(12);
        Assert.Equal(1, second.Alpha);
        Play(20);
        Assert.InRange(second.Alpha, 0.01f, 0.9f);
        Play(30);
        // A missing width counts as 0, which lies outside the range and fails the check.
        Assert.InRange(At<Place>("Queue/Third").Width?.Units ?? 0, 16, 51);
        Play(40);
        Assert.Equal((Color.White, 52f), (second.Color, At<Place>("Queue/Third").Width?.Units ?? 0));
    }

    [Fact]
    public void A_fade_that_is_begun_again_ends_with_the_full_colour()
    {
        Open("Motion");
        for (int i = 0; i < 2; i++)
        {
            // The second click comes 24 steps into the first fade. Reading 0.5 again after another
            // 24 shows that the fade started over instead of going on.
            User.Click("Fade/Play");
            Play(24);
            Assert.Equal(0.5f, At<Icon>("Fade/Tile/Picture").Alpha, 0.05f);
        }

        Play(30);
        Assert.Equal(Color.White, At<Panel>("Fade/Tile").Color);
    }

    [Theory]
    [InlineData(true, false, 0.92f, 0.5f)]
    [InlineData(true, true, 0.92f, 1)]
    [InlineData(false, false, 1, 1)]
    public void A_held_button_shrinks_and_darkens_even_right_after_a_click(
        bool answers, bool isMasked, float scale, float light)
    {
        Open("Motion");
        Button button = At<Button>("Button/Button");
        User.Click("Button/Button");
        // Two steps are too few for the click's own motion to settle, so the press below meets a
        // button that is still moving.
        Play(2);
        button.Object.Add<MaskHelper>().HasMask = isMasked;
        button.Interactable = answers;
        // The box is measured in canvas units and a touch in pixels, hence the factor.
        Engine.Current.Input.TouchDown(0, button.Box.Centre * Canvas.Of(button.Object)!.PixelsPerUnit);
        Play(40);
        Assert.Equal(scale, button.Transform.LocalScale.X, 0.001f);
        Assert.Equal(light, button.Color.Red);

        Engine.Current.Input.TouchUp(0);
        Play(40);
        Assert.Equal(1, button.Transform.LocalScale.X, 0.001f);
        Assert.Equal(Color.White, button.Color);
    }

    [Fact]
    public void Frames_stop_beyond_the_last_and_loop_backward_to_it()
    {
        Open("Motion");
        SpriteFrameAnimation faces = At<SpriteFrameAnimation>("Frames/Face");
        (faces.Loop, faces.FPS) = (false, 25);
        faces.Rewind();
        // Without Loop the index stays at 4, the last picture, and IsPlaying turns false by
        // itself.
        Play(30);
        Assert.Equal((false, 4, "cool"), (faces.IsPlaying, faces.mCurFrame, faces.Get<DrawingView>()?.Shown?.Name));

        faces.Stop();
        faces.Loop = true;
        faces.PlayReverse();
        Play(3);
        Assert.Equal(3, faces.mCurFrame);
    }
}
