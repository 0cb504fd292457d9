/*
 * Presses and tilts the window's pad through the engine's InputState and reads the outcome from
 * the static properties of JoypadManager. The first test follows one button and the stick until
 * the pad is unplugged; the second ranks the pad, a Lua script's functions and the keyboard
 * against each other.
 */
using Sideline;

/// <summary>What the game makes of the window's gamepad.</summary>
public sealed class GamepadTests : IDisposable
{
    private readonly GameProcess _game = new();

    public GamepadTests() => Pad.PlugPad(true);

    /// <summary>
    /// Reads the static properties by reflection, so a button that answers to a second name shows
    /// up too. "is true" passes over values that are not booleans, and the names come in the order
    /// of reflection.
    /// </summary>
    private static string Held => string.Join(' ', typeof(JoypadManager).GetProperties()
        .Where(button => button.Name.Length <= 2 && button.GetValue(null) is true)
        .Select(button => button.Name));

    private InputState Pad => _game.Engine.Input;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(PadButton.A, "A")]
    [InlineData(PadButton.B, "B")]
    [InlineData(PadButton.X, "X")]
    [InlineData(PadButton.Y, "Y")]
    [InlineData(PadButton.LeftTrigger, "L1")]
    [InlineData(PadButton.LeftBumper, "L2")]
    [InlineData(PadButton.RightTrigger, "R1")]
    [InlineData(PadButton.RightBumper, "R2")]
    public void A_button_has_one_name_until_its_pad_is_unplugged(PadButton button, string name)
    {
        Pad.Press(button);
        // A tilt of 0.1 is too small to count and reads as 0, while 0.5 on the Y axis arrives with
        // its sign turned.
        Pad.Tilt(PadAxis.LeftX, 0.1f);
        Pad.Tilt(PadAxis.LeftY, 0.5f);
        _game.Play(0.1);
        Assert.Equal((name, 0f, -0.5f), (Held, JoypadManager.AxisX, JoypadManager.AxisY));

        Pad.PlugPad(false);
        _game.Play(0.1);
        Assert.Equal(("", 0f, false), (Held, JoypadManager.AxisY, Pad.IsAnyDown));
    }

    [Fact]
    public void A_scripts_fix_answers_after_the_pad_and_instead_of_the_keys()
    {
        LuaScriptMgr.Current.Start();
        LuaScriptMgr.Current.DoString("""
            local Joypad = import "JoypadManager"
            Joypad.Button_Fix = function(name) return name == "R2" end
            Joypad.AxisX_Fix = function() return 0.25 end
            """);
        Pad.Press(Key.J);
        Pad.Press(Key.A);
        Pad.Press(PadButton.X);
        _game.Play(0.1);
        // Neither key leaves a trace: X comes from the pad, R2 and the 0.25 from the script.
        Assert.Equal(("X R2", 0.25f), (Held, JoypadManager.AxisX));

        // Once the stick is tilted, its 0.8 wins over the script's 0.25, without another frame
        // being played.
        Pad.Tilt(PadAxis.LeftX, 0.8f);
        Assert.Equal((0.8f, 0.8f), (JoypadManager.AxisX, JoypadManager.qwGamePad!.StickValue("LeftStickX")));
    }
}
