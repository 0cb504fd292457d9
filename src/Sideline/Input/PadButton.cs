namespace Sideline;

/// <summary>The buttons of a gamepad, named as on the most common one.</summary>
public enum PadButton
{
#pragma warning disable CS1591 // The names say it all.
    Up = 1,
    Right,
    Down,
    Left,
    Y,
    B,
    A,
    X,
    LeftBumper,
    LeftTrigger,
    RightBumper,
    RightTrigger,
    Select,
    Home,
    Start,
    LeftStick,
    RightStick,
#pragma warning restore CS1591
}
