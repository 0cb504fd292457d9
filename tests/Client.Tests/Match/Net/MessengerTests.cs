using Sideline;
using Zanra;
using Zanra.Network;

/// <summary>How the match's code sends and receives, over the transport of a match that this client hosts.</summary>
public sealed class MessengerTests : IDisposable
{
    private readonly Engine _engine = new();
    private readonly MessengerManager _manager = new SceneObject("Messengers").Add<MessengerManager>();

    public MessengerTests()
    {
        _manager.localMessenger = new SceneObject("Local").Add<LocalMessenger>();
        _manager.mode = MessengerManager.Mode.LOCAL;
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Without_a_transport_nothing_is_sent_or_received()
    {
        _manager.mode = MessengerManager.Mode.NONE;
        Assert.False(_manager.localMessenger!.Object.Active);
        Messenger.Subscribe(1);
        Messenger.Send(1, new Ping());
        Assert.Null(Messenger.Receive<Ping>(1));
        Assert.False(Messenger.IsConnected());
    }

    [Fact]
    public void A_hosting_client_is_peer_and_host_number_1()
    {
        Message.Channel.peerID = 4;
        _manager.mode = MessengerManager.Mode.TCP;
        Assert.False(Message.Channel.host);
        _manager.mode = MessengerManager.Mode.LOCAL;
        Assert.True(Message.Channel.host);
        Assert.Equal(1u, Message.Channel.THIS_GAME_CLIENT);
    }

    [Fact]
    public void Only_messages_on_subscribed_channels_arrive_and_as_they_were_when_sent()
    {
        var request = new BallClearReq { charID = 1 };
        Messenger.Send(Message.Channel.GAME_SERVER, request);
        Messenger.Subscribe(Message.Channel.GAME_SERVER);
        Messenger.Send(Message.Channel.GAME_SERVER, request);
        request.charID = 2;
        Assert.Equal(1u, Messenger.Receive<BallClearReq>(Message.Channel.GAME_SERVER)!.charID);
        Assert.Null(Messenger.Receive<BallClearReq>(Message.Channel.GAME_SERVER));
    }

    /// <summary>
    /// Requests wait for the authority, which picks them by type; all else comes with the frame's packets.
    /// </summary>
    [Fact]
    public void Requests_wait_for_the_authority()
    {
        Messenger.Subscribe(Message.Channel.BALL_SERVER);
        Messenger.Subscribe(Message.Channel.BALL_CLIENT);
        Messenger.Send(Message.Channel.BALL_SERVER, new OwnBallReq { charID = 1 });
        Messenger.Send(Message.Channel.BALL_CLIENT, new BallState { charID = 2 });
        Messenger.Send(Message.Channel.BALL_SERVER, new ShootReq { charID = 3 });
        Messenger.Send(Message.Channel.BALL_SERVER, new OwnBallReq { charID = 4 });

        var packets = new List<Packet>();
        Messenger.ReadAll(packets);
        Packet packet = Assert.Single(packets);
        Assert.Equal((PacketID.BALLSTATE, (int)Message.Channel.BALL_CLIENT), (packet.messageID, packet.channel));
        Assert.Equal(3u, Messenger.Receive<ShootReq>(Message.Channel.BALL_SERVER)!.charID);
        Assert.Equal([1u, 4u], Messenger.ReceiveAll<OwnBallReq>(Message.Channel.BALL_SERVER).Select(req => req.charID));
    }

    [Fact]
    public void Waiting_for_a_message_ends_with_it()
    {
        Messenger.Subscribe(1);
        var received = new List<uint>();
        _manager.Run(Messenger.Receive<Ping>(1, ping => received.Add(ping.index)));
        _engine.Step();
        Assert.Empty(received);
        Messenger.Send(1, new Ping { index = 5 });
        Messenger.Send(1, new Ping { index = 6 });
        _engine.Step();
        _engine.Step();
        Assert.Equal([5u], received);
    }

    /// <summary>A simulated lag holds back what is asked for by type, not what is broadcast.</summary>
    [Fact]
    public void A_lag_holds_requests_back_for_a_while()
    {
        _manager.localMessenger!.maxDelay = 5;
        Messenger.Subscribe(Message.Channel.BALL_SERVER);
        Messenger.Subscribe(1);
        Messenger.Send(Message.Channel.BALL_SERVER, new ShootReq());
        while (Messenger.Receive<ShootReq>(Message.Channel.BALL_SERVER) != null)
        {
            Messenger.Send(Message.Channel.BALL_SERVER, new ShootReq());
            _engine.Step();
        }

        Assert.InRange(_engine.Clock.Now, 1, 1.1);
        Messenger.Send(1, new Ping());
        var packets = new List<Packet>();
        Messenger.ReadAll(packets);
        Assert.Single(packets);
        while (Messenger.Receive<ShootReq>(Message.Channel.BALL_SERVER) == null)
        {
            _engine.Step();
        }

        Assert.InRange(_engine.Clock.Now, 1, 6.1);
    }

    [Fact]
    public void Channels_name_characters()
    {
        Assert.Equal(35001u, Message.Channel.CHARACTER_CLIENT(5001));
        Assert.Equal(5000u, Message.Channel.CHARACTER_SERVER_TO_CHARID(25000));
        Assert.Equal(
            [false, true, true, false],
            new uint[] { 20000, 20001, 29998, 29999 }.Select(Message.Channel.IS_SERVER));
        Assert.Equal(
            [false, true, true, false],
            new uint[] { 30000, 30001, 39998, 39999 }.Select(Message.Channel.IS_CLIENT));
    }

    [Fact]
    public void A_packet_ID_follows_from_the_records_name()
    {
        Assert.Equal(PacketID.VIMORREADY, Message.ToID(typeof(VimorReady)));
        Assert.Equal(PacketID.SEND_FALLDOWN, Message.ToID(typeof(Send_FallDown)));
        Assert.Throws<ArgumentException>(() => Message.ToID(typeof(CharacterResetCmd)));
    }
}
