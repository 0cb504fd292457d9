using Sideline;

/// <summary>One gamepad, whichever there is.</summary>
public sealed class JoypadManager : Component
{
    public static float AxisX => throw new NotImplementedException();

    public static float AxisY => throw new NotImplementedException();

    public static bool A => throw new NotImplementedException();

    public static bool B => throw new NotImplementedException();

    public static bool X => throw new NotImplementedException();

    public static bool Y => throw new NotImplementedException();

    public static bool L1 => throw new NotImplementedException();

    public static bool L2 => throw new NotImplementedException();

    public static bool R1 => throw new NotImplementedException();

    public static bool R2 => throw new NotImplementedException();

    public static void Setup() => throw new NotImplementedException();
}
