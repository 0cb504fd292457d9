using Sideline;
using Zanra;
using Zanra.Network;
using Zanra.Serving;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// The other end of the line in a network match: what it says arrives here, and it hears what this client sends.
/// </summary>
internal sealed class MatchServer : Component, IMessenger
{
    private readonly List<Packet> _said = [];

    /// <summary>What this client has sent and where, oldest first.</summary>
    public List<(uint Channel, Message Message)> Heard { get; } = [];

    /// <summary>The special move for which it finds the gauge too low.</summary>
    public ID Refuses { get; set; }

    public bool HasRefused { get; private set; }

    /// <summary>Takes a match that began in single play over: from now on this client decides nothing.</summary>
    public static MatchServer TakeOver(GameMode mode)
    {
        HostController local = HostController.Instance!;
        local.StopRoutines();
        local.host = null;
        MatchServer server = new SceneObject("Server").Add<MatchServer>();
        MessengerManager line = MessengerManager.Instance!;
        line.current!.ReadAll(server._said);
        line.tcpMessenger = server;
        line.mode = MessengerManager.Mode.TCP;
        GameModeHelper.SetGameMode(mode);
        return server;
    }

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
    {
        Heard.Add((channel, WireForm.Copy(message)));
        if (Refuses != ID.None && Refuse(WireForm.Copy(message)))
        {
            HasRefused = true;
        }
        else if (message is CharacterState record && Message.Channel.IS_CLIENT(channel)
            && Umpire.GoesBack(record) && IsNew(channel, record))
        {
            uint charID = Message.Channel.CHARACTER_CLIENT_TO_CHARID(channel);
            Say(Message.Channel.CHARACTER_SERVER(charID), WireForm.Copy(record));
        }
        else if (message is PendingActionPacket wish)
        {
            Say(Message.Channel.CHARACTER_SERVER(wish.senderCharID), WireForm.Copy(wish));
        }
    }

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

    private bool Refuse(Message message)
    {
        uint channel = Message.Channel.CHARACTER_SERVER(Character.userCharID);
        switch (message)
        {
            case CharacterState record when record.behaviour == Refuses:
                record.actionfailtype = ActionFailType.VimorGauge;
                Say(channel, PacketID.ACTIONFAIL, record);
                return true;
            case PendingActionPacket wish when wish.behaviour == Refuses:
                wish.actionfailtype = ActionFailType.VimorGauge;
                Say(channel, PacketID.ACTIONFAIL_PENDINGACTIONPACKET, wish);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// A client may tell of one start twice in a frame; a second answer would begin the action again.
    /// </summary>
    private bool IsNew(uint channel, CharacterState record)
        => !_said.Exists(packet => packet.message is CharacterState waiting && waiting.behaviour == record.behaviour
            && Message.Channel.CHARACTER_SERVER_TO_CHARID((uint)packet.channel)
                == Message.Channel.CHARACTER_CLIENT_TO_CHARID(channel));
}
