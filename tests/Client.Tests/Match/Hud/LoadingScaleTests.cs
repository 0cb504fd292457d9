/*
 * Sets the screen width, runs the script function GetLoadingScale and multiplies its first result
 * by a new canvas's pixels per unit, so the scale is compared in pixels to three decimals.
 */
using System.Numerics;
using Sideline;

public sealed class LoadingScaleTests
{
    [Theory]
    [InlineData(2560, 1)]
    [InlineData(960, 0.75)]
    public void The_cards_fit_a_narrow_window(float width, double scale)
    {
        using ScriptGame game = new();
        Engine.Current.ScreenSize = new Vector2(width, 720);

        object?[] results = Quorra.Util.CallMethod("ResolutionResizable", "GetLoadingScale")!;

        float pixels = new SceneObject("Canvas").Add<Canvas>().PixelsPerUnit;
        Assert.Equal(scale, Convert.ToDouble(results[0]) * pixels, 3);
    }
}
