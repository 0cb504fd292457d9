namespace Sideline;

/// <summary>A button with a name of its own, which any of some keys and gamepad buttons presses.</summary>
public sealed class VirtualButton
{
    internal List<Key> Keys { get; } = [];

    internal List<PadButton> PadButtons { get; } = [];

    internal bool IsDown(InputState input)
    {
        foreach (Key key in Keys)
        {
            if (input.IsPlayed(key))
            {
                return true;
            }
        }

        foreach (PadButton button in PadButtons)
        {
            if (input.IsPlayed(button))
            {
                return true;
            }
        }

        return false;
    }

    internal bool WasPressed(InputState input)
        => Keys.Exists(input.WasPressed) || PadButtons.Exists(input.WasPressed);
}
