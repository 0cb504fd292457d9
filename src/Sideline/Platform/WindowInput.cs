using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>Hands the window's keyboard, mouse and first gamepad to an engine.</summary>
internal sealed class WindowInput(InputState input)
{
    private const int Pad = 0;

    private static readonly KeyboardKey[] s_keys =
        [.. Enum.GetValues<Key>().Where(key => key != Key.None).Select(key => (KeyboardKey)key)];

    private static readonly PadButton[] s_padButtons = Enum.GetValues<PadButton>();
    private static readonly PadAxis[] s_padAxes = Enum.GetValues<PadAxis>();

    private readonly HashSet<KeyboardKey> _held = [];

    public void HandOver()
    {
        HandOverKeys();
        HandOverPointer();
        input.PlugPad(Raylib.IsGamepadAvailable(Pad));
        if (input.HasPad)
        {
            HandOverPad();
        }
    }

    private void HandOverKeys()
    {
        // A tap shorter than a frame shows only in this queue.
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            if (AsksForFullScreen((KeyboardKey)pressed))
            {
                Raylib.ToggleBorderlessWindowed();
            }
            else if (_held.Add((KeyboardKey)pressed) && Enum.IsDefined((Key)pressed))
            {
                input.Press((Key)pressed);
            }
        }

        foreach (KeyboardKey key in s_keys)
        {
            if (_held.Contains(key) && Raylib.IsKeyUp(key))
            {
                _held.Remove(key);
                input.Release((Key)key);
            }
        }

        for (int typed = Raylib.GetCharPressed(); typed != 0; typed = Raylib.GetCharPressed())
        {
            input.Type(char.ConvertFromUtf32(typed));
        }
    }

    /// <summary>The window's own keys, of which the game hears nothing.</summary>
    private static bool AsksForFullScreen(KeyboardKey pressed) => pressed == KeyboardKey.F11
        || (pressed == KeyboardKey.Enter
            && (Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt)));

    private void HandOverPointer()
    {
        Vector2 place = Raylib.GetMousePosition();
        input.Point(place);
        input.TouchMove(0, place);
        if (Raylib.IsMouseButtonPressed(MouseButton.Left))
        {
            input.TouchDown(0, place);
        }

        if (Raylib.IsMouseButtonReleased(MouseButton.Left))
        {
            input.TouchUp(0);
        }

        float wheel = Raylib.GetMouseWheelMove();
        if (wheel != 0)
        {
            input.Scroll(wheel);
        }
    }

    private void HandOverPad()
    {
        foreach (PadButton button in s_padButtons)
        {
            if (Raylib.IsGamepadButtonPressed(Pad, (GamepadButton)button))
            {
                input.Press(button);
            }

            if (Raylib.IsGamepadButtonReleased(Pad, (GamepadButton)button))
            {
                input.Release(button);
            }
        }

        foreach (PadAxis axis in s_padAxes)
        {
            input.Tilt(axis, Raylib.GetGamepadAxisMovement(Pad, (GamepadAxis)axis));
        }
    }
}
