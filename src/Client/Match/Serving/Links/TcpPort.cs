using System.Net;
using System.Net.Sockets;

namespace Zanra.Serving;

/// <summary>Lets clients in over TCP.</summary>
internal sealed class TcpPort : IListener
{
    private readonly Socket _socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly List<TcpLink> _links = [];

    /// <exception cref="IOException">The address cannot be had.</exception>
    public TcpPort(string address, int port)
    {
        try
        {
            IPAddress own = IPAddress.TryParse(address, out IPAddress? number)
                ? number
                : Dns.GetHostAddresses(address, AddressFamily.InterNetwork).First();
            _socket.Bind(new IPEndPoint(own, port));
            _socket.Listen();
            _socket.Blocking = false;
        }
        catch (Exception error) when (error is SocketException or InvalidOperationException)
        {
            _socket.Dispose();
            throw new IOException($"No TCP socket could be opened at {address}:{port}: {error.Message}", error);
        }
    }

    public int Port => (_socket.LocalEndPoint as IPEndPoint)?.Port ?? 0;

    public void Service()
    {
        _links.RemoveAll(static link => !link.IsOpen);
        foreach (TcpLink link in _links)
        {
            link.Service();
        }
    }

    public ILink? Accept()
    {
        if (!_socket.Poll(0, SelectMode.SelectRead))
        {
            return null;
        }

        try
        {
            Socket client = _socket.Accept();
            client.NoDelay = true;
            client.Blocking = false;
            _links.Add(new TcpLink(client));
            return _links[^1];
        }
        catch (SocketException)
        {
            // He has left before he was let in.
            return null;
        }
    }

    public void Dispose()
    {
        _links.ForEach(link => link.Close());
        _socket.Dispose();
    }
}
