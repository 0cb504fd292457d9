using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Sideline;

namespace Zanra.Serving;

/// <summary>Lets clients in over ENet, and greets each with the word that he waits for.</summary>
internal sealed class EnetPort : IListener
{
    private const int MostPeers = 1024;

    /// <summary>Six friends and eight who watch may share one, with links that are dying or have not logged in.</summary>
    private const int MostOfAnAddress = 32;

    /// <summary>
    /// One for each of this machine's addresses: a single one for all answers from whichever the system prefers, and a client
    /// listens only to the one that he has called.
    /// </summary>
    private readonly List<EnetHost> _hosts = [];
    private readonly EnetHost.Handler _handler;
    private readonly Dictionary<EnetPeer, Link> _links = [];
    private readonly Queue<Link> _newcomers = [];

    /// <exception cref="IOException">The address cannot be had.</exception>
    public EnetPort(string address, int port)
    {
        _handler = Handle;
        bool isForAll = address == $"{IPAddress.Any}";
        Listen(isForAll ? $"{IPAddress.Loopback}" : address, port);
        foreach (string other in isForAll ? OtherAddresses() : [])
        {
            try
            {
                Listen(other, Port);
            }
            catch (IOException error)
            {
                // That of a card without a cable, for one.
                Log.Warning(error.Message);
            }
        }
    }

    public int Port => _hosts[0].Port;

    public void Service()
    {
        foreach (EnetHost host in _hosts)
        {
            host.Service(_handler);
        }
    }

    public ILink? Accept() => _newcomers.TryDequeue(out Link? link) ? link : null;

    public void Dispose()
    {
        _hosts.ForEach(static host => host.Flush());
        foreach ((EnetPeer peer, Link link) in _links)
        {
            link.IsOpen = false;
            peer.DisconnectNow();
        }

        _hosts.ForEach(static host => host.Dispose());
    }

    private static IEnumerable<string> OtherAddresses() => NetworkInterface.GetAllNetworkInterfaces()
        .SelectMany(static card => card.GetIPProperties().UnicastAddresses)
        .Select(static entry => entry.Address)
        .Where(static own => own.AddressFamily == AddressFamily.InterNetwork && !own.Equals(IPAddress.Loopback))
        .Select(static own => $"{own}")
        .Distinct();

    private void Listen(string address, int port)
        => _hosts.Add(EnetHost.Listen(address, port, MostPeers, MostOfAnAddress, usesRangeCoder: true));

    private bool Handle(ENetEventType type, EnetPeer peer, ReadOnlySpan<byte> data, byte channel)
    {
        if (type == ENetEventType.ENET_EVENT_TYPE_RECEIVE)
        {
            _links.GetValueOrDefault(peer)?.Add(data);
            return true;
        }

        if (_links.Remove(peer, out Link? ended))
        {
            ended.IsOpen = false;
        }

        if (type == ENetEventType.ENET_EVENT_TYPE_CONNECT)
        {
            Link link = _links[peer] = new Link(peer);
            link.Send(LoginText.Handshake);
            _newcomers.Enqueue(link);
        }

        return true;
    }

    private sealed class Link(EnetPeer peer) : ILink
    {
        /// <summary>No honest client says so much at once, or faster than the server listens.</summary>
        private const int LongestMessage = 4096;
        private const int MostWaiting = 2048;

        private readonly Queue<byte[]> _received = [];

        public bool IsOpen { get; set; } = true;

        public IPAddress Address { get; } = peer.Address;

        public void Add(ReadOnlySpan<byte> message)
        {
            if (message.Length > LongestMessage || _received.Count >= MostWaiting)
            {
                Close();
            }
            else if (IsOpen)
            {
                _received.Enqueue(message.ToArray());
            }
        }

        public void Send(ReadOnlySpan<byte> message)
        {
            if (IsOpen)
            {
                peer.Send(message);
            }
        }

        public byte[]? Take() => _received.TryDequeue(out byte[]? message) ? message : null;

        public void Close()
        {
            if (IsOpen)
            {
                IsOpen = false;
                peer.DisconnectLater();
            }
        }
    }
}
