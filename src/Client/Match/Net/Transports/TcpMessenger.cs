using System.Buffers.Binary;
using System.Collections;
using System.Net.Sockets;
using Sideline;
using Zanra.Network;

namespace Zanra;

/// <summary>
/// The transport over TCP. The game's thread writes, a thread of the platform reads. Every way in which a connection
/// can fail leads to the next attempt, until the server has been gone for too long.
/// </summary>
public sealed class TcpMessenger : RemoteMessenger
{
    /// <summary>A write that takes longer than this has met a dead line, and must not hold the game up.</summary>
    private const int WriteMilliseconds = 2000;

    /// <summary>Seconds until the socket must have connected.</summary>
    public float beginConnectTimeout = 5f;

    private Socket? tcp;
    private PacketWriter? writer;

    /// <summary>The stream has ended. The reading thread says so.</summary>
    private volatile bool forceDisconnect;

    /// <summary>The next attempt is due.</summary>
    private bool reconnect;

    /// <summary>Attempts since the last login.</summary>
    private int m_nConnectCount;

    /// <summary>The real time of the first loss since the last login; 0 for none.</summary>
    private double m_fFirstReconTime;
    private double m_fLastDiksConnectionTime;

    protected override bool isLinked => tcp is { Connected: true } && !forceDisconnect;

    public override void Send(PacketID id, uint channel, Message message)
    {
        try
        {
            writer?.Write(id, channel, message);
        }
        catch (Exception error) when (error is IOException or ObjectDisposedException)
        {
            OnReadFail();
        }
    }

    public override void Close()
    {
        tcp?.Dispose();
        tcp = null;
        writer = null;
        ready = false;
    }

    public void SocketClose() => Close();

    /// <summary>Gives the present connection up for a new one.</summary>
    public void ReconnectCall()
    {
        Close();
        forceDisconnect = true;
    }

    public void OnReadFail() => forceDisconnect = true;

    protected override void OnEnabled()
    {
        watch.Start();
        Run(Connect());
    }

    protected override void OnDisabled()
    {
        StopRoutines();
        m_bOnConnection = false;
        Close();
    }

    protected override void OnFixedStep()
    {
        if (m_bOnConnection || connectionEnded || IsConnected())
        {
            return;
        }

        if (reconnect)
        {
            reconnect = false;
            Run(Connect());
        }
        else if (Time.Real - m_fLastDiksConnectionTime
            > Math.Min(MAX_RECON_DELAY_TIME, DISCONNECT_DELAY_TIME * m_nConnectCount))
        {
            OnDisconnect();
        }
    }

    protected override void LogInAnew() => ReconnectCall();

    protected override void OnLoggedIn()
    {
        m_nConnectCount = 0;
        m_fFirstReconTime = 0;
    }

    private void OnDisconnect()
    {
        Close();
        m_fLastDiksConnectionTime = Time.Real;
        if (m_fFirstReconTime <= 0)
        {
            m_fFirstReconTime = Time.Real;
        }

        reconnect = Time.Real - m_fFirstReconTime <= RECONNECT_TRY_TIME;
        if (!reconnect)
        {
            GiveUp();
        }
    }

    private IEnumerator Connect()
    {
        BeginAttempt();
        m_nConnectCount++;
        reader = null;
        forceDisconnect = false;
        Socket socket = tcp = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp)
        {
            NoDelay = true,
            SendTimeout = WriteMilliseconds,
        };
        Task<NetworkStream?> opening = Open(socket, ip, port);
        for (float beginConnectElapsed = 0; !opening.IsCompleted && beginConnectElapsed <= beginConnectTimeout;)
        {
            Sideline.Engine.Current.AwaitAnswer();
            yield return null;
            beginConnectElapsed += Time.Delta;
        }

        if (opening is { IsCompletedSuccessfully: true, Result: { } stream })
        {
            yield return LogInOver(socket, stream);
        }
        else
        {
            Fail(opening.IsCompleted ? Error.DISCONNECTED : Error.TIMEOUT, "Disconnected");
        }

        m_bOnConnection = false;
    }

    private static async Task<NetworkStream?> Open(Socket socket, string host, int port)
    {
        try
        {
            await socket.ConnectAsync(host, port).ConfigureAwait(false);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch (Exception error) when (
            error is SocketException or IOException or ArgumentException or ObjectDisposedException)
        {
            return null;
        }
    }

    private IEnumerator LogInOver(Socket socket, NetworkStream stream)
    {
        PacketReader answers = reader = new PacketReader(stream, watch, () =>
        {
            // The reader of an earlier socket ends when it likes.
            if (socket == tcp)
            {
                OnReadFail();
            }
        });
        writer = new PacketWriter(stream);
        byte[] line = [0, 0, .. MakeRawLoginReq()];
        BinaryPrimitives.WriteUInt16BigEndian(line, (ushort)(line.Length - Packet.LENGTH_HEADER));
        writer.RawWrite(line);
        yield return LogIn(() =>
        {
            if (answers.isRefused)
            {
                Close();
            }

            return PacketReader.loginSuccess;
        });
        if (answers.isRefused)
        {
            FailToJoin();
        }
    }
}
