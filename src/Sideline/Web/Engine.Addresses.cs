namespace Sideline;

/// <content>Handing a web address to the player's browser.</content>
public sealed partial class Engine
{
    /// <summary>Shows an address to the player. A window sets it; without one nothing is shown.</summary>
    public Action<Uri>? Browser { get; set; }

    /// <summary>Opens an http or https address. Any other could start a program, and is refused.</summary>
    public bool OpenAddress(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) || uri.Scheme is not ("http" or "https"))
        {
            return false;
        }

        Browser?.Invoke(uri);
        return true;
    }
}
