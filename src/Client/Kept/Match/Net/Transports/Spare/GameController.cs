/*
 * Sends messages through a socket service and adds a line of text for each status change or
 * arrival that the service reports. The service has to be set before the component is enabled,
 * because the handlers are attached only at that moment.
 */
using CorvoBridge;
using Sideline;
using Zanra.Network;

namespace Zanra;

/// <summary>For trying a socket service by hand: writes down what it reports.</summary>
public sealed class GameController : Component
{
    public CCorvoBridgeService? service;

    public string received_msg { get; private set; } = "";

    public bool is_connected => service is { is_connected: true };

    public void Send<T>(uint channel, T message)
        where T : Message, new()
        => service?.send(Packet.Encode(Message.ToID(typeof(T)), channel, message, leaveOutLength: false));

    protected override void OnEnabled()
    {
        service?.StatusChanged += NoteStatus;
        service?.MessageArrived += NoteMessage;
    }

    /// <summary>
    /// Detaches from the service held now, so the field must not change while the component is
    /// enabled.
    /// </summary>
    protected override void OnDisabled()
    {
        service?.StatusChanged -= NoteStatus;
        service?.MessageArrived -= NoteMessage;
    }

    private void NoteStatus(bool isConnected) => received_msg += isConnected ? "on connected\n" : "disconnected\n";

    private void NoteMessage() => received_msg += "onMessage\n";
}
