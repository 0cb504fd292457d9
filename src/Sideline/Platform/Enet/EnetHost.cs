using static Sideline.EnetLibrary;

namespace Sideline;

/// <summary>
/// A UDP socket that carries reliable messages to its peers, on one channel. Nothing moves but within
/// <see cref="Service"/> and <see cref="Flush"/>, and neither ever waits.
/// </summary>
public sealed unsafe class EnetHost : IDisposable
{
    private Host* _host;

    private EnetHost(Host* host) => _host = host;

    /// <summary>Takes one event, and answers whether the next is wanted too. The data lasts for the call.</summary>
    public delegate bool Handler(ENetEventType type, EnetPeer peer, ReadOnlySpan<byte> data, byte channel);

    /// <summary>The port that a listening host was given.</summary>
    public int Port
    {
        get
        {
            Address address = default;
            return enet_socket_get_address(Alive->Socket, &address) == 0 ? address.Port : 0;
        }
    }

    private Host* Alive => _host != null ? _host : throw new ObjectDisposedException(nameof(EnetHost));

    /// <summary>
    /// Opens a host that connects to one peer. Both ends must agree on the coder, or they never meet.
    /// </summary>
    /// <exception cref="IOException">There is no library, or no socket.</exception>
    public static EnetHost ForClient(bool usesRangeCoder) => Open(null, 0, 1, usesRangeCoder);

    /// <summary>Opens a host to which so many peers can connect. Port 0 is any that is free.</summary>
    /// <param name="address">This machine's, or all of its own.</param>
    /// <param name="port">Where they connect.</param>
    /// <param name="peers">How many can.</param>
    /// <param name="peersOfAddress">How many of them one address can have, those included who only half connect.</param>
    /// <param name="usesRangeCoder">As at the other end.</param>
    /// <exception cref="IOException">There is no library, or the address cannot be had.</exception>
    public static EnetHost Listen(string address, int port, int peers, int peersOfAddress, bool usesRangeCoder)
    {
        EnetHost host = Open(address, port, peers, usesRangeCoder);
        host._host->DuplicatePeers = (nuint)peersOfAddress;
        return host;
    }

    /// <summary>Begins to connect; none if the name leads nowhere. An event says how it went.</summary>
    public EnetPeer? Connect(string name, int port, int channels)
    {
        Address address = new() { Port = (ushort)port };
        nint peer = enet_address_set_host(&address, name) == 0
            ? enet_host_connect(Alive, &address, (nuint)channels, 0)
            : 0;
        return peer == 0 ? null : new EnetPeer(peer);
    }

    /// <summary>Sends, receives, and hands over what has happened, in order. False when nothing has.</summary>
    public bool Service(Handler handler)
    {
        Event happened;
        if (enet_host_service(Alive, &happened, 0) < 1)
        {
            return false;
        }

        // A handler may end the host.
        while (Handle(happened, handler) && _host != null && enet_host_check_events(_host, &happened) > 0)
        {
        }

        return true;
    }

    /// <summary>Sends what is queued.</summary>
    public void Flush() => enet_host_flush(Alive);

    /// <summary>Closes the socket without a word to the peers.</summary>
    public void Dispose()
    {
        if (_host != null)
        {
            enet_host_destroy(_host);
            _host = null;
        }
    }

    private static EnetHost Open(string? name, int port, int peers, bool usesRangeCoder)
    {
        try
        {
            _ = enet_initialize();
        }
        catch (DllNotFoundException error)
        {
            throw new IOException("This connection needs the package libenet7: install it.", error);
        }

        Address address = new() { Port = (ushort)port };
        if (name is not null && enet_address_set_host(&address, name) != 0)
        {
            throw new IOException($"There is no address \"{name}\".");
        }

        EnetHost host = new(enet_host_create(name is null ? null : &address, (nuint)peers, 1, 0, 0));
        if (host._host == null || (usesRangeCoder && enet_host_compress_with_range_coder(host._host) != 0))
        {
            host.Dispose();
            throw new IOException($"No UDP socket could be opened{(name is null ? "" : $" at {name}:{port}")}.");
        }

        return host;
    }

    private static bool Handle(Event happened, Handler handler)
    {
        EnetPeer peer = new(happened.Peer);
        if (happened.Type != ENetEventType.ENET_EVENT_TYPE_RECEIVE)
        {
            return handler(happened.Type, peer, default, 0);
        }

        try
        {
            ReadOnlySpan<byte> data = new(happened.Packet->Data, (int)happened.Packet->Length);
            return handler(happened.Type, peer, data, happened.Channel);
        }
        finally
        {
            enet_packet_destroy(happened.Packet);
        }
    }
}
