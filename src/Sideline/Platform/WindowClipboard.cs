using Raylib_cs;

namespace Sideline.Platform;

/// <summary>The clipboard of the player's desktop.</summary>
internal sealed class WindowClipboard : Clipboard
{
    public override string Text
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }
}
