/*
 * Keeps one static reference per action button, so that other code can reach a button without
 * searching the scene. On creation a button picks the field that matches its id and stores itself
 * there.
 */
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

    /// <summary>Which of them this is.</summary>
    public ID id;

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

    protected override void OnCreated() => Register() = this;

    /// <summary>
    /// Returns the field itself by reference, so the assignment in OnCreated writes to it. A later
    /// button with the same id replaces the earlier one.
    /// </summary>
    private ref UIControlButton? Register()
    {
        switch (id)
        {
            case ID.CIRCLE:
                return ref circleButton;
            case ID.CROSS:
                return ref crossButton;
            case ID.RECTANGLE:
                return ref rectangleButton;
            case ID.TRIANGLE:
                return ref triangleButton;
            // CONTROLCHANGE lands here, and so would a value outside the enum.
            default:
                return ref controlChangeButton;
        }
    }
}
