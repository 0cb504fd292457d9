using System.Collections;
using Sideline;
using Zanra;
using Zanra.Network;
using Zanra.Serving;

/// <summary>A client's transport over a <see cref="Cable"/>, with the login of the real ones.</summary>
[StepOrder(MatchStep.Clock - 1)]
internal sealed class PlugMessenger : RemoteMessenger
{
    /// <summary>The server finds out by itself what these tell it.</summary>
    private static readonly PacketID[] s_unneeded = [PacketID.SUBSCRIBECHANNEL, PacketID.COLLISIONEVENTREQ];

    private Plug? _plug;
    private bool? _isAccepted;

    /// <summary>Makes a new link to the server; none while there is no way.</summary>
    public Func<Plug?> Dial { get; set; } = () => null;

    protected override bool isLinked => _plug?.IsOpen() == true;

    public override void Send(PacketID id, uint channel, Message message)
    {
        byte[] frame = Packet.Encode(id, channel, message, leaveOutLength: true).ToArray();
        if (!s_unneeded.Contains(id) && ClientFrames.Read(frame, out _) is null)
        {
            Log.Error($"A match server drops {id} unread: ClientFrames.New has no line for it.");
        }

        _plug?.Send(frame);
    }

    public override void EndConnection()
    {
        base.EndConnection();
        Close();
    }

    public override void Close()
    {
        _plug?.Close();
        _plug = null;
        ready = false;
    }

    protected override void LogInAnew() => Close();

    protected override void OnFrame()
    {
        while (_plug?.Take() is { } message)
        {
            if (_isAccepted is null)
            {
                _isAccepted = message.AsSpan().SequenceEqual(LoginText.Accepted);
            }
            else
            {
                reader?.PushData(message);
            }
        }

        if (!isLinked && !m_bOnConnection && !connectionEnded && Dial() is { } plug)
        {
            Run(Connect(plug));
        }

        base.OnFrame();
    }

    protected override void OnDisabled() => Close();

    private IEnumerator Connect(Plug plug)
    {
        BeginAttempt();
        (_plug, _isAccepted, reader) = (plug, null, new PacketReader(watch));
        plug.Send(MakeRawLoginReq());
        yield return LogIn(() => _isAccepted == true);
        m_bOnConnection = false;
    }
}
