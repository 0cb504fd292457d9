using System.Net.Sockets;

/// <summary>Receives from one socket beside the game, until the stream ends or the socket is closed.</summary>
public sealed class HqSocketReader
{
    public const int MAX_BUFFER_SIZE = 8192;

    private readonly Socket _socket;
    private readonly byte[] buffer = new byte[MAX_BUFFER_SIZE];
    private readonly HqPacketParser parser;
    private readonly EndCallback endCB;
    private volatile bool _hasEnded;

    /// <summary>Begins to receive at once.</summary>
    public HqSocketReader(Socket socket, EndCallback endCallback, HqSocket connection)
    {
        _socket = socket;
        endCB = endCallback;
        parser = new HqPacketParser(connection);
        _ = Task.Run(BeginBackgroundRead);
    }

    /// <summary>Told, on another thread, that the peer closed the stream or sent what cannot be read.</summary>
    public delegate void EndCallback();

    /// <summary>How often something was received.</summary>
    public int totalPackets { get; private set; }

    public int totalBytes { get; private set; }

    public bool HasEnded => _hasEnded;

    /// <summary>The complete messages among them.</summary>
    public int Frames => parser.Frames;

    private async Task BeginBackgroundRead()
    {
        try
        {
            while (ReadCallback(await _socket.ReceiveAsync(buffer.AsMemory())))
            {
            }
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException or InvalidDataException)
        {
            // Whatever the reason, all that the connection can do is to begin anew.
        }

        _hasEnded = true;

        // A socket that was closed on our side may have a successor by now, which this end says nothing about.
        if (_socket.Connected)
        {
            endCB();
        }
    }

    private bool ReadCallback(int count)
    {
        totalPackets++;
        if (count == 0 || !_socket.Connected)
        {
            return false;
        }

        totalBytes += count;
        parser.Parse(buffer, 0, count);
        return true;
    }
}
