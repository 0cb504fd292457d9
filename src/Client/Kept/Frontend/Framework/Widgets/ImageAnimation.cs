using Quorra;
using Sideline;

/// <summary>The press of an image without a button. It remembers no colours: images come back white.</summary>
public sealed class ImageAnimation : PressAnimation
{
    /// <inheritdoc/>
    protected override float DepthFor(Mode mode) => 1;

    /// <inheritdoc/>
    protected override Color RestOf(Widget graphic, Color usual) => graphic is Label ? usual : Color.White;

    /// <inheritdoc/>
    protected override Color Pressed(Color darkened) => darkened with { Alpha = 1 };

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        if (!AppFacade.IsQuitting)
        {
            ButtonAnimationUp();
        }
    }
}
