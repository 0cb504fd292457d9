using System.Collections.Concurrent;
using System.Text.Json.Nodes;

namespace BackEnd;

/// <summary>
/// Servers that the host's players find in the title's list beside his own: each line of "servers.txt" is an address, with its
/// port if that isn't the usual one, and then a name. They are asked in the background how they are, so that none that is away
/// holds anybody up.
/// </summary>
internal sealed class OtherServers : IDisposable
{
    /// <summary>That of the server which lists them.</summary>
    public const int OwnId = 1;

    private const int UsualPort = 8181;

    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan s_betweenLooks = TimeSpan.FromSeconds(8);

    private readonly World _world;
    private readonly HostFile _file;
    private readonly HttpClient _web = new(new SocketsHttpHandler { UseProxy = false }) { Timeout = s_patience };

    /// <summary>What each address has last said of itself: none while it is away.</summary>
    private readonly ConcurrentDictionary<string, Answer?> _known = [];

    private TimeSpan? _looked;

    public OtherServers(World world)
    {
        (_world, _file) = (world, new HostFile(world, "servers.txt"));
        _file.Changed += Take;
        Take();
    }

    /// <summary>Their entries in the list. Whoever reads it often sees them come and go.</summary>
    public IEnumerable<JsonNode> Entries(bool isChinese)
    {
        if (_world.Uptime - _looked > s_betweenLooks)
        {
            Look();
        }

        // The client keeps the ids of those where it has been, and finds a server by its id.
        HashSet<int> ids = [0, OwnId];
        foreach (string line in _file.Lines)
        {
            if (Read(line) is not { } server)
            {
                continue;
            }

            int id = Banner.TagOf(server.Address);
            while (!ids.Add(id))
            {
                id = (id + 1) & int.MaxValue;
            }

            Answer? own = _known.GetValueOrDefault(server.Address);
            yield return new JsonObject
            {
                ["id"] = id,
                ["name"] = server.Name,
                ["out_game_ip"] = server.Host,
                ["http_port"] = server.Port,
                ["in_game_ip"] = server.Host,
                ["status"] = own?.Status ?? (int)ServerStatus.Closed,
                ["recommend"] = own is null or { Status: (int)ServerStatus.Closed } ? 0 : 1,
                ["maintain_notice"] = own is not null ? own.Notice
                    : isChinese ? "这个服务器现在连不上。" : "This server is away right now.",
            };
        }
    }

    public void Follow() => _file.Follow();

    public void Dispose() => _web.Dispose();

    private static (string Address, string Host, int Port, string Name)? Read(string line)
    {
        string address = line.Split(' ')[0];
        string[] parts = address.Split(':');
        int port = UsualPort;
        if (Uri.CheckHostName(parts[0]) == UriHostNameType.Unknown || parts.Length > 2
            || (parts.Length == 2 && !(int.TryParse(parts[1], out port) && port is > 0 and <= ushort.MaxValue)))
        {
            return null;
        }

        return (address, parts[0], port, line[address.Length..].Trim() is { Length: > 0 } name ? name : address);
    }

    private void Take()
    {
        foreach (string line in _file.Lines.Where(static line => Read(line) is null))
        {
            _world.Options.Log($"\"servers.txt\" has a line that begins with no address: \"{line}\".");
        }

        Look();
    }

    private void Look()
    {
        _looked = _world.Uptime;
        foreach (string line in _file.Lines)
        {
            if (Read(line) is { } server)
            {
                _ = Ask(server.Address, $"http://{server.Host}:{server.Port}/login_server");
            }
        }
    }

    private async Task Ask(string address, string url)
    {
        try
        {
            // The first of its list is itself.
            JsonNode? own = JsonNode.Parse(await _web.GetStringAsync(url))?["game_server_list"]?[0];
            _known[address] = (int?)own?["status"] is { } status ? new Answer(status, $"{own["maintain_notice"]}") : null;
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or FormatException
            or System.Text.Json.JsonException or InvalidOperationException or ArgumentException)
        {
            _known[address] = null;
        }
    }

    /// <summary>What the list says of a server, as that server has put it.</summary>
    private sealed record Answer(int Status, string Notice);
}
