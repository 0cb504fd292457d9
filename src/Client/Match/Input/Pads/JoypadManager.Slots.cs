/// <content>
/// The slots for scripts. As everywhere a hook replaces its operation; but a fix runs after it here, and those of stick
/// and buttons are one more source of input.
/// </content>
public sealed partial class JoypadManager
{
    public static LuaFunction? Setup_Hook, Setup_Fix;
    public static LuaFunction? Connect_Hook, Connect_Fix;
    public static LuaFunction? AxisX_Hook, AxisX_Fix;
    public static LuaFunction? AxisY_Hook, AxisY_Fix;

    /// <summary>Serve all eight buttons, and are told which: "A", "L1".</summary>
    public static LuaFunction? Button_Hook, Button_Fix;

    public static LuaFunction? OnIOSStateChange_Hook, OnIOSStateChange_Fix;
    public static LuaFunction? OnIOSButtonState_Hook, OnIOSButtonState_Fix;
    public static LuaFunction? OnIOSJoystickEvent_Hook, OnIOSJoystickEvent_Fix;
    public static LuaFunction? OnFrame_Hook, OnFrame_Fix;
    public static LuaFunction? OnFocus_Hook, OnFocus_Fix;
    public static LuaFunction? OnDestroyed_Hook, OnDestroyed_Fix;
    public static LuaFunction? OnQuit_Hook, OnQuit_Fix;

    /// <summary>Runs a hook, if there is one, and says so.</summary>
    private static bool IsReplaced(LuaFunction? hook, params ReadOnlySpan<object?> arguments)
    {
        hook?.Call(arguments.ToArray());
        return hook is not null;
    }

    private static T Ask<T>(LuaFunction script, params object?[] arguments)
        => HookCall.Result<T>(script.Call(arguments) ?? [], 0);
}
