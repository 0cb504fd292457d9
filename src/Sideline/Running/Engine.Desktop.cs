namespace Sideline;

/// <content>What a window adds of the player's desktop.</content>
public sealed partial class Engine
{
    /// <summary>The most frames a second that a window shows; 0 for as many as the display does.</summary>
    public int TargetFrameRate { get; set; }

    /// <summary>How many frames a second the display shows.</summary>
    public int DisplayRate { get; set; } = 60;

    /// <summary>Whether a window keeps the display from going dark while the player looks at it.</summary>
    public bool StaysAwake { get; set; }

    /// <summary>
    /// Whether the game goes on without its player, as it must when others wait for it. Otherwise it stands still while its
    /// window is minimised, and while a canvas that <see cref="Canvas.StopsPlay"/> is open.
    /// </summary>
    public bool RunsUnseen { get; set; } = true;

    /// <summary>What the player has copied.</summary>
    public Clipboard Clipboard { get; set; } = new();

    /// <summary>Shows an address to the player. A window sets it; without one nothing is shown.</summary>
    public Action<Uri>? Browser { get; set; }

    /// <summary>Opens an http or https address. Any other could start a program, and is refused.</summary>
    public bool OpenAddress(string? address)
    {
        if (WebRequest.WebAddress(address) is not { } uri)
        {
            return false;
        }

        Browser?.Invoke(uri);
        return true;
    }
}
