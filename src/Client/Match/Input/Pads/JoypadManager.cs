using System.Numerics;
using Sideline;
using Zanra;

/// <summary>
/// One gamepad, whichever there is: a stick and eight buttons. A Bluetooth pad goes first, then the window's pad, a
/// script, and last the engine's named controls, among which are the keys.
/// </summary>
public sealed partial class JoypadManager : Component
{
    /// <summary>Seconds that an attempt to connect lasts, and that must pass before the next.</summary>
    private const int ConnectSeconds = 15;

    /// <summary>The buttons of the Bluetooth pad that are held, by the names that its module gives them.</summary>
    private static readonly HashSet<string> s_held = [];

    private static bool everInit;
    private static Vector2 s_stick;
    private static bool qwGamePadConnect;

    private double lastConnectTime = -1000;

    public static JoypadManager? instance { get; private set; }

    public static QwGamepadSDK? qwGamePad { get; private set; }

    public static float AxisX
        => AxisX_Hook is { } hook ? Ask<float>(hook)
            : FirstTilted(s_stick.X, Pad?.LeftStickX(), AxisX_Fix, "Horizontal", Input.Axis("Joystick X"));

    public static float AxisY
        => AxisY_Hook is { } hook ? Ask<float>(hook)
            : FirstTilted(s_stick.Y, Pad?.LeftStickY(), AxisY_Fix, "Vertical", -Input.Axis("Joystick Y"));

    public static bool A => IsHeld(nameof(A), "KEY_A", Pad?.ButtonA(), "A Button");

    public static bool B => IsHeld(nameof(B), "KEY_B", Pad?.ButtonB(), "B Button");

    public static bool X => IsHeld(nameof(X), "KEY_X", Pad?.ButtonX(), "X Button");

    public static bool Y => IsHeld(nameof(Y), "KEY_Y", Pad?.ButtonY(), "Y Button");

    /// <summary>The left trigger.</summary>
    public static bool L1 => IsHeld(nameof(L1), "KEY_L1", Pad?.ButtonLT(), null);

    /// <summary>The left bumper.</summary>
    public static bool L2 => IsHeld(nameof(L2), "KEY_L2", Pad?.ButtonLB(), "L2");

    /// <summary>The right trigger.</summary>
    public static bool R1 => IsHeld(nameof(R1), "KEY_R1", Pad?.ButtonRT(), "Right Trigger");

    /// <summary>The right bumper.</summary>
    public static bool R2 => IsHeld(nameof(R2), "KEY_R2", Pad?.ButtonRB(), null);

    /// <summary>For scripts to count pads in; the game itself leaves it at 0.</summary>
    public int connectCount { get; set; }

    public bool connected => connectCount > 0;

    /// <summary>What the Bluetooth pad last said of itself.</summary>
    public bool everConnected { get; private set; }

    private static QwGamepadSDK? Pad => qwGamePadConnect ? qwGamePad : null;

    /// <summary>Begins to listen to pads, once in a game.</summary>
    public static void Setup()
    {
        if (IsReplaced(Setup_Hook) || everInit)
        {
            return;
        }

        everInit = true;
        Log.Info("Joypad Manager Setup.....");
        SceneObject home = new(nameof(JoypadManager));
        home.Persist();
        instance = home.Add<JoypadManager>();
        home.Add<JoystickManager>();
        JoystickManager.OnJoystickStateChange = instance.OnIOSStateChange;
        JoystickManager.OnJoystickButtonOperation = instance.OnIOSButtonState;
        JoystickManager.OnJoystickRockerOperation = instance.OnIOSJoystickEvent;
        qwGamePad = new QwGamepadSDK();
        qwGamePad.InitGamepad();
        instance.Connect(true);
        Setup_Fix?.Call();
    }

    public void Connect(bool forceConnect)
    {
        if (IsReplaced(Connect_Hook, this, forceConnect)
            || (!forceConnect && Time.Real - lastConnectTime < ConnectSeconds))
        {
            return;
        }

        lastConnectTime = Time.Real;
        JoystickManager.Connect(ConnectSeconds);
        if (qwGamePad is { IsConnected: false } pad)
        {
            pad.ConnectGamepad();
        }

        Connect_Fix?.Call(this, forceConnect);
    }

    public void OnIOSStateChange(string? name, string? state)
    {
        if (IsReplaced(OnIOSStateChange_Hook, this, name, state))
        {
            return;
        }

        if (state is "Connected" or "Disconnected")
        {
            everConnected = state == "Connected";
            s_stick = Vector2.Zero;
            s_held.ExceptWith(["KEY_A", "KEY_B", "KEY_X", "KEY_Y"]);
        }

        OnIOSStateChange_Fix?.Call(this, name, state);
    }

    public void OnIOSButtonState(string? name, string? eventName)
    {
        if (IsReplaced(OnIOSButtonState_Hook, this, name, eventName))
        {
            return;
        }

        if (name is not null)
        {
            _ = eventName == "Down" ? s_held.Add(name) : s_held.Remove(name);
        }

        OnIOSButtonState_Fix?.Call(this, name, eventName);
    }

    public void OnIOSJoystickEvent(string? name, string? state, float x, float y)
    {
        if (IsReplaced(OnIOSJoystickEvent_Hook, this, name, state, x, y))
        {
            return;
        }

        s_stick = Vector2.Zero;
        if (state != "End")
        {
            Vector2 tilt = new(x, y);
            s_stick = tilt.Length() is > 0 and < float.PositiveInfinity ? Vector2.Normalize(tilt) : Vector2.Zero;
            OnIOSJoystickEvent_Fix?.Call(this, name, state, x, y);
        }
    }

    protected override void OnFrame()
    {
        if (!IsReplaced(OnFrame_Hook, this))
        {
            qwGamePadConnect = qwGamePad is { IsConnected: true };
            OnFrame_Fix?.Call(this);
        }
    }

    protected override void OnFocus(bool focused)
    {
        if (IsReplaced(OnFocus_Hook, this, focused))
        {
            return;
        }

        if (focused)
        {
            Connect(false);
        }

        OnFocus_Fix?.Call(this, focused);
    }

    protected override void OnDestroyed() => LetGo(OnDestroyed_Hook, OnDestroyed_Fix);

    protected override void OnQuit() => LetGo(OnQuit_Hook, OnQuit_Fix);

    private static float FirstTilted(float bluetooth, float? pad, LuaFunction? script, string keys, float stick)
    {
        float tilt = bluetooth != 0 ? bluetooth : pad ?? 0;
        tilt = tilt == 0 && script is not null ? Ask<float>(script) : tilt;
        tilt = tilt == 0 ? Input.Axis(keys) : tilt;
        return tilt == 0 ? stick : tilt;
    }

    private static bool IsHeld(string name, string bluetoothName, bool? onPad, string? engineName)
        => Button_Hook is { } hook ? Ask<bool>(hook, name)
            : s_held.Contains(bluetoothName) || onPad == true
                || (Button_Fix is { } fix ? Ask<bool>(fix, name) : engineName is not null && Input.Button(engineName));

    private void LetGo(LuaFunction? hook, LuaFunction? fix)
    {
        if (!IsReplaced(hook, this))
        {
            qwGamePad?.Destroy();
            (qwGamePad, qwGamePadConnect) = (null, false);
            fix?.Call(this);
        }
    }
}
