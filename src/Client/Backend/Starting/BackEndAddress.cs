using System.Net;

/// <summary>Where a back end's web port is, from which the client learns all else.</summary>
/// <param name="Host">A name or an IPv4 address.</param>
/// <param name="Port">The port for plain HTTP.</param>
/// <param name="PublicKey">Checks its scripts and patches. Only the game's own back end tells it.</param>
public sealed record BackEndAddress(string Host, int Port = BackEndAddress.UsualPort, string? PublicKey = null)
{
    public const int UsualPort = 8181;

    private static volatile bool s_hasRestarted;
    private static volatile bool s_isChecking;

    /// <summary>The back end of this run. Asking for the value may start it.</summary>
    public static Lazy<BackEndAddress?>? Chosen { get; set; }

    /// <summary>Ends when a back end that was started ahead of time is ready, or has failed.</summary>
    public static Task Coming { get; set; } = Task.CompletedTask;

    /// <summary>The game's own back end looks through its accounts, and cannot serve yet.</summary>
    public static bool IsChecking { get => s_isChecking; set => s_isChecking = value; }

    /// <summary>The game's own back end had ended and runs again, of which the player is to be told.</summary>
    public static bool HasRestarted { get => s_hasRestarted; set => s_hasRestarted = value; }

    /// <summary>The game itself has started it, and starts it again when it ends.</summary>
    public bool IsOwn { get; init; }

    /// <summary>Others on the network can join it.</summary>
    public bool IsOpen { get; init; }

    public string Url => $"http://{Host}:{Port}";

    /// <summary>Reads "HOST" or "HOST:PORT"; none if it is neither.</summary>
    public static BackEndAddress? Read(string text) => text.Split(':') switch
    {
        [string host, ..] when Uri.CheckHostName(host) == UriHostNameType.Unknown => null,
        [string host] => new BackEndAddress(host),
        [string host, string digits] when ushort.TryParse(digits, out ushort port) => new BackEndAddress(host, port),
        _ => null,
    };

    /// <summary>What other games are to call a server, after "--server", that this one has at an address.</summary>
    public static string ForOthers(string host, int port)
    {
        bool isHere = IPAddress.TryParse(host, out IPAddress? address) && IPAddress.IsLoopback(address);
        string name = isHere && Chosen?.Value is { IsOpen: true } ? $"{OwnBackEnd.AddressOnNetwork()}" : Uri.EscapeDataString(host);
        return port == UsualPort ? name : $"{name}:{port}";
    }

    /// <summary>
    /// The value that the chosen back end gives to a key of the build configuration, if it has a say in it.
    /// </summary>
    public static string? Setting(string key) => key switch
    {
        "version_url" or "version_backup_url" => Chosen?.Value is { } address ? $"{address.Url}/get_version" : null,
        "serverlist_url" => Chosen?.Value?.Url,
        "script_public_key" => Chosen?.Value?.PublicKey,
        _ => null,
    };
}
