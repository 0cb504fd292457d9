using System.Numerics;
using Sideline;

public sealed class LoadingScaleTests
{
    [Theory]
    [InlineData(2560, 1)]
    [InlineData(960, 0.75)]
    public void The_scripts_shrink_the_cards_for_a_narrow_window(float width, double scale)
    {
        using ScriptGame game = new();
        Engine.Current.ScreenSize = new Vector2(width, 720);

        object?[] results = Quorra.Util.CallMethod("ResolutionResizable", "GetLoadingScale")!;

        Assert.Equal(scale, Convert.ToDouble(results[0]), 3);
    }
}
