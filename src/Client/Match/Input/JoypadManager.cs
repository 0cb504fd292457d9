using System.Numerics;
using Sideline;
using Zanra;

/// <summary>
/// One gamepad, whichever there is: a stick and eight buttons. A Bluetooth pad goes before the engine's.
/// </summary>
public sealed class JoypadManager : Component
{
    /// <summary>Seconds that an attempt to connect lasts, and that must pass before the next.</summary>
    private const int ConnectSeconds = 15;

    /// <summary>The buttons of the Bluetooth pad that are held, by the names that its module gives them.</summary>
    private static readonly HashSet<string> s_held = [];

    private static bool everInit;
    private static Vector2 s_stick;

    private double lastConnectTime = -1000;

    public static float AxisX
        => FirstTilted(s_stick.X, FirstTilted(Input.Axis("Horizontal"), Input.Axis("Joystick X")));

    public static float AxisY
        => FirstTilted(s_stick.Y, FirstTilted(Input.Axis("Vertical"), -Input.Axis("Joystick Y")));

    public static bool A => s_held.Contains("KEY_A") || Input.Button("A Button");

    public static bool B => s_held.Contains("KEY_B") || Input.Button("B Button");

    public static bool X => s_held.Contains("KEY_X") || Input.Button("X Button");

    public static bool Y => s_held.Contains("KEY_Y") || Input.Button("Y Button");

    /// <summary>Only gamepads with a driver of their own have this button.</summary>
    public static bool L1 => s_held.Contains("KEY_L1");

    public static bool L2 => s_held.Contains("KEY_L2") || Input.Button("L2");

    public static bool R1 => s_held.Contains("KEY_R1") || Input.Button("Right Trigger");

    /// <inheritdoc cref="L1"/>
    public static bool R2 => s_held.Contains("KEY_R2");

    /// <summary>What the Bluetooth pad last said of itself.</summary>
    public bool everConnected { get; private set; }

    /// <summary>
    /// Begins to listen to Bluetooth pads, once in a game. For scripts on a platform that has a module for them.
    /// </summary>
    public static void Setup()
    {
        if (everInit)
        {
            return;
        }

        everInit = true;
        Log.Info("Joypad Manager Setup.....");
        SceneObject home = new(nameof(JoypadManager));
        home.Persist();
        JoypadManager instance = home.Add<JoypadManager>();
        home.Add<JoystickManager>();
        JoystickManager.OnJoystickStateChange = instance.OnIOSStateChange;
        JoystickManager.OnJoystickButtonOperation = instance.OnIOSButtonState;
        JoystickManager.OnJoystickRockerOperation = instance.OnIOSJoystickEvent;
        instance.Connect(true);
    }

    public void Connect(bool forceConnect)
    {
        if (forceConnect || Time.Real - lastConnectTime >= ConnectSeconds)
        {
            lastConnectTime = Time.Real;
            JoystickManager.Connect(ConnectSeconds);
        }
    }

    public void OnIOSStateChange(string? name, string? state)
    {
        if (state is "Connected" or "Disconnected")
        {
            everConnected = state == "Connected";
            s_stick = Vector2.Zero;
            s_held.ExceptWith(["KEY_A", "KEY_B", "KEY_X", "KEY_Y"]);
        }
    }

    public void OnIOSButtonState(string? name, string? eventName)
    {
        if (name is not null)
        {
            _ = eventName == "Down" ? s_held.Add(name) : s_held.Remove(name);
        }
    }

    public void OnIOSJoystickEvent(string? name, string? state, float x, float y)
    {
        Vector2 tilt = new(x, y);
        s_stick = state != "End" && tilt.Length() is > 0 and < float.PositiveInfinity
            ? Vector2.Normalize(tilt)
            : Vector2.Zero;
    }

    /// <inheritdoc/>
    protected override void OnFocus(bool focused)
    {
        if (focused)
        {
            Connect(false);
        }
    }

    private static float FirstTilted(float first, float second) => first != 0f ? first : second;
}
