/*
 * Logs in to the match server and starts over after a loss. Connect runs Attempt, which replaces
 * the old connection, waits for the handshake, sends the login and awaits the reply. Incoming
 * datagrams go first to OnLoginReply and, after acceptance, to OnFrameReceived, which feeds the
 * packet reader. A Disconnected status leads through OnDisconnect and Reconnect back to Connect,
 * which does nothing while m_bOnConnection is set.
 */
using System.Collections;
using Sideline;
using Zanra.Network;

namespace Zanra;

/// <summary>
/// The transport over ENet, all on the game's thread. Every attempt has a connection of its own, and the end of one
/// leads to the next, until the server has been gone for too long.
/// </summary>
public sealed class ENetMessenger : RemoteMessenger
{
    /// <summary>So many logins in a row without any reply are a refusal.</summary>
    private const int MAX_TRY_LOGIN_COUNT = 2;

    /// <summary>Seconds until the server must have said its first word.</summary>
    public float beginConnectTimeout = 10f;
    public bool useRangeCoder = true;

    private ENetConnection? connection;
    private Routine? reconnecting;
    private Routine? _attempt;
    private int reconnectCount;
    private int tryLoginCount;
    private bool _isAccepted;

    /// <summary>The real time of the first loss since the last login; 0 for none.</summary>
    private double firstReconTime;

    protected override bool isLinked => connection is { Connected: true };

    public override void Send(PacketID id, uint channel, Message message)
    {
        // ENet delivers packets whole, so the frame needs no length of its own.
        ReadOnlySpan<byte> frame = Packet.Encode(id, channel, message, leaveOutLength: true);
        if (!frame.IsEmpty)
        {
            SendRaw(frame);
        }
    }

    public void SendRaw(ReadOnlySpan<byte> bytes) => connection?.Send(bytes, 0);

    public override void EndConnection()
    {
        base.EndConnection();
        Close();
    }

    public override void Close()
    {
        ready = false;
        // Skipping a link that is already Disconnected lets OnDisconnect call this without setting
        // off another loss.
        if (connection is { Disconnected: false })
        {
            connection.Disconnect();
        }
    }

    /// <summary>Begins an attempt.</summary>
    public void Connect()
    {
        if (!connectionEnded && !m_bOnConnection)
        {
            _attempt?.Stop();
            _attempt = Run(Attempt());
        }
    }

    public IEnumerator Reconnect()
    {
        // The wait grows with the number of losses, up to a ceiling.
        yield return Wait.Seconds(Math.Min(DISCONNECT_DELAY_TIME * reconnectCount, MAX_RECON_DELAY_TIME));
        reconnecting = null;
        Connect();
    }

    public void OnDisconnect()
    {
        Close();
        if (connectionEnded)
        {
            return;
        }

        // Later losses keep the first one's time, so the limit spans the whole outage until
        // OnLoggedIn clears it.
        if (firstReconTime <= 0)
        {
            firstReconTime = Time.Real;
            reconnectCount = 0;
        }

        if (Time.Real - firstReconTime > RECONNECT_TRY_TIME)
        {
            GiveUp();
            return;
        }

        reconnecting?.Stop();
        reconnecting = Run(Reconnect());
        reconnectCount++;
    }

    protected override void OnEnabled()
    {
        watch.Start();
        Connect();
    }

    protected override void OnDisabled()
    {
        StopRoutines();
        ready = false;
        // DropConnection silences the status callback that would clear this, and a flag left set
        // would block the next Connect.
        m_bOnConnection = false;
        DropConnection();
    }

    protected override void OnLoggedIn() => firstReconTime = 0;

    /// <summary>
    /// Dropping the link reports Disconnected, and that starts the reconnection.
    /// </summary>
    protected override void LogInAnew() => connection?.Drop();

    private void DropConnection()
    {
        // The callbacks go first, so that the old link's end cannot count as a loss of the new
        // one.
        connection?.onMessage = null;
        connection?.onStatusChanged = null;
        connection?.Finallize();
        connection = null;
    }

    private IEnumerator Attempt()
    {
        DropConnection();
        BeginAttempt();
        reader = new PacketReader(watch);
        _isAccepted = false;
        ENetConnection link = connection = new ENetConnection(useRangeCoder) { onStatusChanged = OnStatusChanged };
        link.setRemoteAddress(ip, (ushort)port);
        Run(link.Connect());
        for (double deadline = Time.Real + beginConnectTimeout; !link.Connected;)
        {
            // A failed link passes through Disconnected to None, so either means the attempt is
            // over.
            if (link.status is ENetConnection.Status.None or ENetConnection.Status.Disconnected || Time.Real > deadline)
            {
                Close();
                yield break;
            }

            Sideline.Engine.Current.AwaitAnswer();
            yield return null;
        }

        // Set before the login goes out, because datagrams without a handler are lost.
        link.onMessage = OnLoginReply;
        tryLoginCount++;
        SendRaw(MakeRawLoginReq());
        yield return LogIn(() => _isAccepted);
    }

    private void OnStatusChanged(ENetConnection.Status status)
    {
        if (status == ENetConnection.Status.Connected)
        {
            m_bOnConnection = false;
        }
        else if (status == ENetConnection.Status.Disconnected)
        {
            // Two logins without a reply bring the count to 2, so the second loss fails the join;
            // any reply, even a refusal, resets it to 0.
            if (tryLoginCount >= MAX_TRY_LOGIN_COUNT)
            {
                FailToJoin();
            }

            // Cleared before OnDisconnect, since the Connect that follows would otherwise be
            // ignored.
            m_bOnConnection = false;
            OnDisconnect();
        }
    }

    private void OnLoginReply(ReadOnlySpan<byte> data, byte channel)
    {
        tryLoginCount = 0;
        _isAccepted = data.SequenceEqual(LoginText.Accepted);
        if (_isAccepted)
        {
            connection?.onMessage = OnFrameReceived;
            return;
        }

        FailToJoin();
        Close();
    }

    private void OnFrameReceived(ReadOnlySpan<byte> data, byte channel) => reader?.PushData(data);
}
