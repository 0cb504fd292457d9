using System.Net;
using System.Net.Sockets;

/// <summary>A stretch of line between one client and a server on this machine, which can be pulled out.</summary>
internal sealed class UdpRelay : IDisposable
{
    private readonly UdpClient _socket = new(new IPEndPoint(IPAddress.Loopback, 0));
    private volatile bool _isPulled;

    public UdpRelay(int serverPort) => _ = Task.Run(() => Carry(new IPEndPoint(IPAddress.Loopback, serverPort)));

    public int Port => Assert.IsType<IPEndPoint>(_socket.Client.LocalEndPoint).Port;

    public void PullFor(double seconds)
    {
        _isPulled = true;
        Thread.Sleep(TimeSpan.FromSeconds(seconds));
        _isPulled = false;
    }

    public void Dispose() => _socket.Dispose();

    /// <summary>Ends with the socket.</summary>
    private async Task Carry(IPEndPoint server)
    {
        IPEndPoint? client = null;
        while (true)
        {
            UdpReceiveResult heard = await _socket.ReceiveAsync();
            bool isDown = heard.RemoteEndPoint.Equals(server);
            client = isDown ? client : heard.RemoteEndPoint;
            if (!_isPulled)
            {
                await _socket.SendAsync(heard.Buffer, isDown ? client : server);
            }
        }
    }
}
