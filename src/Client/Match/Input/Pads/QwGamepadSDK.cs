using Sideline;

/// <summary>
/// The window's gamepad, control by control. Sticks have a dead zone and count y upward. What an open panel or a text
/// field keeps for itself reads as released.
/// </summary>
public sealed class QwGamepadSDK
{
    private bool _isInitialized;
    private bool _isWanted;

    /// <summary>Whether a pad is plugged in and listened to.</summary>
    public bool IsConnected => _isInitialized && _isWanted && Controls.HasPad;

    private static InputState Controls => Engine.Current.Input;

    private bool IsRead => IsConnected && !Controls.IsTyping;

    public void InitGamepad() => _isInitialized = true;

    /// <summary>Listens to the pad, also to one that is plugged in later.</summary>
    public void ConnectGamepad() => _isWanted = true;

    public void DisconnectGamepad() => _isWanted = false;

    public void Destroy() => _isInitialized = _isWanted = false;

    public bool ButtonA() => IsHeld(PadButton.A);

    public bool ButtonB() => IsHeld(PadButton.B);

    public bool ButtonX() => IsHeld(PadButton.X);

    public bool ButtonY() => IsHeld(PadButton.Y);

    public bool ButtonLT() => IsHeld(PadButton.LeftTrigger);

    public bool ButtonRT() => IsHeld(PadButton.RightTrigger);

    public bool ButtonLB() => IsHeld(PadButton.LeftBumper);

    public bool ButtonRB() => IsHeld(PadButton.RightBumper);

    public bool ButtonThumbL() => IsHeld(PadButton.LeftStick);

    public bool ButtonThumbR() => IsHeld(PadButton.RightStick);

    public bool ButtonSelect() => IsHeld(PadButton.Select);

    public bool ButtonStart() => IsHeld(PadButton.Start);

    /// <summary>What some pads call Select.</summary>
    public bool ButtonBack() => ButtonSelect();

    public bool ButtonHome() => IsHeld(PadButton.Home);

    /// <summary>What some pads call Start.</summary>
    public bool ButtonMenu() => ButtonStart();

    public bool DpadUp() => IsHeld(PadButton.Up);

    public bool DpadDown() => IsHeld(PadButton.Down);

    public bool DpadLeft() => IsHeld(PadButton.Left);

    public bool DpadRight() => IsHeld(PadButton.Right);

    public float LeftStickX() => Tilt(PadAxis.LeftX);

    public float LeftStickY() => -Tilt(PadAxis.LeftY);

    public float RightStickX() => Tilt(PadAxis.RightX);

    public float RightStickY() => -Tilt(PadAxis.RightY);

    /// <summary>For scripts: a button by the name of its method here.</summary>
    public bool ButtonPress(string key) => Named<bool>(key);

    /// <summary>For scripts: a stick's axis by the name of its method here.</summary>
    public float StickValue(string key) => Named<float>(key);

    private T Named<T>(string key)
        => typeof(QwGamepadSDK).GetMethod(key, []) is { } method && method.ReturnType == typeof(T)
            ? method.CreateDelegate<Func<T>>(this)()
            : throw new ArgumentException($"A gamepad has no \"{key}\" of this kind.", nameof(key));

    private bool IsHeld(PadButton button) => IsRead && Controls.IsPlayed(button);

    private float Tilt(PadAxis axis) => IsRead ? Controls.PlayedStick(axis) : 0;
}
