using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>
/// One attempt's link to the match server over ENet. It counts as connected only when the server has said
/// "handshake". What its owner's callbacks throw is reported, and the link goes on.
/// </summary>
/// <param name="useRangeCoder">Whether packets are compressed; the server's must be too.</param>
public sealed class ENetConnection(bool useRangeCoder)
{
    public string hostName = "";
    public ushort port;

    private EnetHost? host;
    private EnetPeer? peer;
    private Status _status;

    /// <summary>Takes a datagram, which lasts for the call.</summary>
    public delegate void MessageDispatcher(ReadOnlySpan<byte> data, byte channel);

    public delegate void StatusDispather(Status status);

    public enum Status
    {
        None = 0,
        Connecting = 1,
        HandShaking = 2,
        Connected = 3,
        Disconnected = 4,
    }

    public MessageDispatcher? onMessage { get; set; }

    public StatusDispather? onStatusChanged { get; set; }

    public bool Connected => _status == Status.Connected;

    public bool Disconnected => _status == Status.Disconnected;

    public Status status
    {
        get => _status;
        set
        {
            if (value == _status)
            {
                return;
            }

            _status = value;
            peer = value == Status.None ? null : peer;
            try
            {
                onStatusChanged?.Invoke(value);
            }
            catch (Exception error)
            {
                Log.Error($"The change of the connection to {value} failed: {error}");
            }
        }
    }

    public void setRemoteAddress(string name, ushort number) => (hostName, port) = (name, number);

    public bool Init()
    {
        try
        {
            host ??= EnetHost.ForClient(useRangeCoder);
            return true;
        }
        catch (IOException error)
        {
            Log.Warning(error.Message);
            return false;
        }
    }

    public bool DoConnect(string name, ushort number, int channelCount)
        => (peer = host?.Connect(name, number, channelCount)) is not null;

    /// <summary>The routine that connects, and then moves all that is sent and received until the link ends.</summary>
    public IEnumerator Connect()
    {
        status = Init() && DoConnect(hostName, port, 1) ? Status.Connecting : Status.Disconnected;
        EnetHost.Handler handler = WhileConnecting;
        while (host is not null && status is Status.Connecting or Status.HandShaking)
        {
            Loop(handler);
            yield return null;
        }

        handler = WhileConnected;
        while (host is not null && Connected)
        {
            Loop(handler);
            yield return Wait.EndOfFrame;
            if (Connected)
            {
                Loop(handler);
            }

            yield return null;
        }

        status = Status.None;
    }

    /// <summary>Handles all that has happened, unless the dispatcher stops it. False when nothing has.</summary>
    public bool Loop(EnetHost.Handler dispatcher) => host?.Service(dispatcher) == true;

    public bool Send(ReadOnlySpan<byte> data, byte channel) => Connected && peer?.Send(data, channel) == true;

    /// <summary>Ends the link: by agreement once the server has answered, else at once.</summary>
    public bool Disconnect()
    {
        if (status is Status.HandShaking or Status.Connected)
        {
            peer?.Disconnect();
        }
        else
        {
            Drop();
        }

        return true;
    }

    /// <summary>Ends the link at once, whether or not the server can still be reached.</summary>
    public void Drop()
    {
        if (peer is { } dropped)
        {
            dropped.DisconnectNow();
            status = Status.Disconnected;
        }
    }

    /// <summary>Frees the peer and the socket, and tells nobody here.</summary>
    public void Finallize()
    {
        peer?.DisconnectNow();
        peer = null;
        host?.Dispose();
        host = null;
    }

    private bool WhileConnecting(ENetEventType type, EnetPeer from, ReadOnlySpan<byte> data, byte channel)
    {
        status = type switch
        {
            ENetEventType.ENET_EVENT_TYPE_CONNECT when status == Status.Connecting => Status.HandShaking,
            ENetEventType.ENET_EVENT_TYPE_DISCONNECT => Status.Disconnected,
            ENetEventType.ENET_EVENT_TYPE_RECEIVE when data.SequenceEqual(LoginText.Handshake) => Status.Connected,
            _ => status,
        };
        return status is Status.Connecting or Status.HandShaking;
    }

    private bool WhileConnected(ENetEventType type, EnetPeer from, ReadOnlySpan<byte> data, byte channel)
    {
        if (type == ENetEventType.ENET_EVENT_TYPE_DISCONNECT)
        {
            status = Status.Disconnected;
        }
        else if (type == ENetEventType.ENET_EVENT_TYPE_RECEIVE)
        {
            try
            {
                onMessage?.Invoke(data, channel);
            }
            catch (Exception error)
            {
                Log.Error($"A datagram of the match server could not be taken: {error}");
            }
        }

        return Connected;
    }
}
