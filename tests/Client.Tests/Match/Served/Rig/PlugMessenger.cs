using System.Collections;
using Sideline;
using Zanra;
using Zanra.Network;

/// <summary>A client's transport over a <see cref="Cable"/>, with the login of the real ones.</summary>
[StepOrder(MatchStep.Clock - 1)]
internal sealed class PlugMessenger : RemoteMessenger
{
    private Plug? _plug;
    private bool? _isAccepted;

    /// <summary>Makes a new link to the server; none while there is no way.</summary>
    public Func<Plug?> Dial { get; set; } = () => null;

    protected override bool isLinked => _plug?.IsOpen() == true;

    public override void Send(PacketID id, uint channel, Message message)
        => _plug?.Send(Packet.Encode(id, channel, message, leaveOutLength: true).ToArray());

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
