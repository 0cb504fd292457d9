using Sideline;

namespace Zanra;

/// <summary>One of the action buttons on the screen.</summary>
public partial class UIControlButton : Component
{
    public static UIControlButton? triangleButton;
    public static UIControlButton? circleButton;
    public static UIControlButton? crossButton;
    public static UIControlButton? rectangleButton;
    public static UIControlButton? controlChangeButton;

    /// <summary>Shows the button pressed, whoever touches it.</summary>
    public bool forceTouch;

    public enum ID
    {
        CIRCLE = 0,
        CROSS = 1,
        RECTANGLE = 2,
        TRIANGLE = 3,
        CONTROLCHANGE = 4,
    }

    public bool IsPressed() => forceTouch;
}
