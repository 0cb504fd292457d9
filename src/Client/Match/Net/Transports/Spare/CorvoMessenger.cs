using System.Collections;
using CorvoBridge;
using Sideline;
using Zanra.Network;

namespace Zanra;

/// <summary>
/// A transport that no mode selects. It logs in once, without a login line, and hands nothing to the dispatch.
/// </summary>
public sealed class CorvoMessenger : RemoteMessenger
{
    /// <summary>Seconds until the socket must have connected.</summary>
    public float beginConnectTimeout = 5f;

    private CCorvoBridgeService? _service;

    protected override bool isLinked => _service is { is_connected: true };

    private CCorvoBridgeService Service => _service ??= Object.Add<CCorvoBridgeService>();

    public override void Send(PacketID id, uint channel, Message message)
        => Service.send(Packet.Encode(id, channel, message, leaveOutLength: false));

    public override void Close()
    {
        ready = false;
        _service?.Disconnect();
    }

    protected override void LogInAnew() => Close();

    protected override Packet? Read(uint channel, PacketID id) => Service.Read(channel, id);

    protected override void OnEnabled() => Run(Connect());

    protected override void OnDisabled()
    {
        StopRoutines();
        Close();
    }

    private IEnumerator Connect()
    {
        BeginAttempt();
        Service.connect(ip, port);
        for (float beginConnectElapsed = 0; !isLinked; beginConnectElapsed += Time.Delta)
        {
            if (beginConnectElapsed > beginConnectTimeout)
            {
                Fail(Error.TIMEOUT, "Connection timeout");
                yield break;
            }

            Sideline.Engine.Current.AwaitAnswer();
            yield return null;
        }

        yield return RequestLogin(Time.Real + loginTimeout);
    }
}
