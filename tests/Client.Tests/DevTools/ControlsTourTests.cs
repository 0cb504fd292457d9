/*
 * Loads the controls scene, lets its tour run for 12 seconds and then compares the final state of
 * each control with what the tour should have left there. The input map is set before the scene
 * loads and holds just one axis.
 */
using Sideline;
using Xunit;

/// <summary>Plays "./play --scene controls" without a window: a simulated finger uses every control.</summary>
public sealed class ControlsTourTests
{
    [Fact]
    public void A_finger_finds_its_way_through_all_controls()
    {
        using TestGame game = new();
        game.Engine.Input.Map = InputMap.Read("axis Horizontal = A/D", "input.txt");
        Scene.Load("Assets/Game/controls.scene");
        game.Run(12);
        ControlsTour tour = Scene.Find<ControlsTour>()!;

        Assert.True(tour.IsDone);
        Assert.Equal(3, tour.Clicks);
        Assert.True(tour.Sound.IsOn);
        Assert.True(tour.Hard.IsOn);
        Assert.False(tour.Easy.IsOn);
        Assert.Equal(75, tour.Volume.Value);
        Assert.Equal("[sun] Ember", tour.Name.Text);
        Assert.False(tour.RanWhileTyping);
        Assert.Equal(1, tour.Team.Value);
        Assert.False(tour.Team.IsOpen);
        // The list has been moved by 141 or more and yet no row counts a click, so scrolling is
        // not taken for clicking.
        Assert.Equal(0, tour.RowClicks);
        Assert.InRange(tour.List.Offset.Y, 141, tour.List.Limit.Y);
        Assert.Same(tour.Sound.Touch, game.Engine.Focus.Control);
    }
}
