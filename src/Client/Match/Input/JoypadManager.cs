using Sideline;

/// <summary>One gamepad, whichever there is: a stick and eight buttons.</summary>
public sealed class JoypadManager : Component
{
    public static float AxisX => FirstTilted(Input.Axis("Horizontal"), Input.Axis("Joystick X"));

    public static float AxisY => FirstTilted(Input.Axis("Vertical"), -Input.Axis("Joystick Y"));

    public static bool A => Input.Button("A Button");

    public static bool B => Input.Button("B Button");

    public static bool X => Input.Button("X Button");

    public static bool Y => Input.Button("Y Button");

    /// <summary>Only gamepads with a driver of their own have this one.</summary>
    public static bool L1 => false;

    public static bool L2 => Input.Button("L2");

    public static bool R1 => Input.Button("Right Trigger");

    /// <inheritdoc cref="L1"/>
    public static bool R2 => false;

    private static float FirstTilted(float first, float second) => first != 0f ? first : second;
}
