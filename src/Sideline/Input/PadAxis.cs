namespace Sideline;

/// <summary>The sticks of a gamepad: right and down are positive.</summary>
public enum PadAxis
{
#pragma warning disable CS1591 // The names say it all.
    LeftX,
    LeftY,
    RightX,
    RightY,
#pragma warning restore CS1591
}
