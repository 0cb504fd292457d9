using Sideline;
using Zanra;
using Zanra.Network;

/// <summary>
/// The other end of the line in a network match: what it says arrives here, and it hears what this client sends.
/// </summary>
internal sealed class MatchServer : Component, IMessenger
{
    private readonly List<Packet> _said = [];

    /// <summary>What this client has sent and where, oldest first.</summary>
    public List<(uint Channel, Message Message)> Heard { get; } = [];

    /// <summary>Puts a server at the end of this client's line.</summary>
    public static MatchServer Connect()
    {
        MatchServer server = new SceneObject("Server").Add<MatchServer>();
        new SceneObject("Messengers").Add<MessengerManager>(manager => manager.tcpMessenger = server).mode =
            MessengerManager.Mode.TCP;
        return server;
    }

    public void Say(uint channel, Message message) => Say(channel, Message.ToID(message.GetType()), message);

    public void Say(uint channel, PacketID id, Message? message) =>
        _said.Add(new Packet { messageID = id, channel = (int)channel, message = message });

    public bool IsConnected() => true;

    public void Send<T>(uint channel, T message)
        where T : Message, new()
        => Heard.Add((channel, message));

    public T? Receive<T>(uint channel)
        where T : Message
        => null;

    public void Subscribe(uint channel)
    {
    }

    public void ReadAll(List<Packet> packets)
    {
        packets.AddRange(_said);
        _said.Clear();
    }

    public void SetOnConnected(Action? callback)
    {
    }

    public void SetOnJoinFail(Action? callback)
    {
    }

    public void EndConnection()
    {
    }
}
