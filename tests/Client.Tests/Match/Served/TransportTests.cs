using System.Net;
using System.Net.Sockets;
using Sideline;
using Zanra;
using Zanra.Network;
using Zanra.Serving;

/// <summary>The real transports against the real ports and login, over loopback.</summary>
public sealed class TransportTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly RoomFile _room = Arena.RoomOf(GameMode.MULTI_1ON1, 2);
    private readonly List<LoginReq> _admitted = [];
    private IListener? _port;
    private Door? _door;
    private Seat? _seat;
    private LoginRes.ID _answer;
    private int _logins;
    private int _joinFailures;

    public static TheoryData<string> Protocols => ["TCP", "ENET"];

    public void Dispose()
    {
        _game.Dispose();
        _port?.Dispose();
    }

    [Theory]
    [MemberData(nameof(Protocols))]
    public void AClientLogsInTalksAndComesBackAfterALoss(string protocol)
    {
        RemoteMessenger client = Connect(protocol, "key2");
        client.Send(5, new Chat { messageKey = "too early" });
        PlayUntil(client.IsConnected);
        Assert.Equal((2u, 2u), (Message.Channel.peerID, Character.userCharID));
        Assert.Equal((2, "match"), (_admitted[0].uid, _admitted[0].networkKey));

        client.Send(Message.Channel.GAME_SERVER, new Chat { charId = 2, messageKey = "up" });
        byte[]? heard = null;
        PlayUntil(() => (heard = _seat?.Link?.Take()) is not null);
        Assert.Equal("up", Assert.IsType<Chat>(ClientFrames.Read(heard, out uint channel)).messageKey);
        Assert.Equal(Message.Channel.GAME_SERVER, channel);

        string[] said = [new('x', 20000), "down"];
        Array.ForEach(said, text => _seat?.Send(new Chat { messageKey = text }));
        List<Packet> packets = [];
        PlayUntil(() =>
        {
            client.ReadAll(packets);
            return packets.Count == said.Length;
        });
        Assert.Equal(said, packets.Select(packet => Assert.IsType<Chat>(packet.message).messageKey));

        _answer = LoginRes.ID.SUCCESS_GAME_RESUME;
        _seat?.Link?.Close();
        PlayUntil(() => _logins == 2);
        Assert.Equal(0, _joinFailures);
    }

    [Theory]
    [MemberData(nameof(Protocols))]
    public void AWrongKeyIsAJoinFailure(string protocol)
    {
        RemoteMessenger client = Connect(protocol, "key1");
        PlayUntil(() => _joinFailures > 0);
        Assert.False(client.IsConnected());
        Assert.Empty(_admitted);
    }

    [Theory]
    [MemberData(nameof(Protocols))]
    public void ARefusedOrUnansweredLoginIsTriedAgain(string protocol)
    {
        _answer = LoginRes.ID.ERROR_INTERNAL;
        RemoteMessenger client = Connect(protocol, "key2");
        PlayUntil(() => client.lastError == RemoteMessenger.Error.LOGIN_FAIL);
        Assert.Equal("Login Failed: ERROR_INTERNAL", client.statusLog);

        (Door? door, _door, client.loginTimeout) = (_door, null, 0.1f);
        PlayUntil(() => client.lastError == RemoteMessenger.Error.TIMEOUT);

        (_door, _answer, client.loginTimeout) = (door, LoginRes.ID.SUCCESS, 30);
        PlayUntil(client.IsConnected);
    }

    [Theory]
    [MemberData(nameof(Protocols))]
    public void AServerThatStaysAwayIsGivenUpForTheLobby(string protocol)
    {
        RemoteMessenger client = Connect(protocol, "key2", patience: 0.1f);
        _port?.Dispose();
        (_port, _door, client.RECONNECT_TRY_TIME) = (null, null, 0.2f);
        PlayUntil(() => Scene.Find<SceneLoading>() != null || Scene.Active.Name == "gameMain");
    }

    [Theory]
    [MemberData(nameof(Protocols))]
    public void ACrowdAtTheDoorKeepsNobodyOutAndDisturbsNobodyWhoPlays(string protocol)
    {
        RemoteMessenger client = Connect(protocol, "key2");
        int port = _port!.Port;
        using EnetHost strangers = EnetHost.Listen("127.0.0.2", 0, 200, 200, usesRangeCoder: true);
        List<Socket> sockets = [];
        Crowd();
        PlayUntil(() => Disturbed(client.IsConnected));

        Crowd();
        for (int i = 0; i < 20; i++)
        {
            client.Send(Message.Channel.GAME_SERVER, new Chat { charId = 2, messageKey = $"{i}" });
            byte[]? heard = null;
            PlayUntil(() => Disturbed(() => (heard = _seat?.Link?.Take()) is not null));
            Assert.Equal($"{i}", Assert.IsType<Chat>(ClientFrames.Read(heard!, out _)).messageKey);
        }

        Assert.Equal(1, _logins);
        sockets.ForEach(socket => socket.Dispose());

        bool Disturbed(Func<bool> condition)
        {
            strangers.Service((_, _, _, _) => true);
            return condition();
        }

        void Crowd()
        {
            for (int i = 0; i < 100; i++)
            {
                if (protocol == "ENET")
                {
                    strangers.Connect("127.0.0.1", port, 1);
                    continue;
                }

                Socket stranger = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
                sockets.Add(stranger);
                stranger.Bind(new IPEndPoint(IPAddress.Parse("127.0.0.2"), 0));
                stranger.Blocking = false;
                Assert.Throws<SocketException>(() => stranger.Connect(IPAddress.Loopback, port));
            }
        }
    }

    [Fact]
    public void WhoStopsReadingLosesHisOwnLineOnly()
    {
        using TcpPort port = new("127.0.0.1", 0);
        using TcpClient sleeper = new("127.0.0.1", port.Port);
        ILink slept = Accept();
        using TcpClient reader = new("127.0.0.1", port.Port);
        ILink read = Accept();
        byte[] message = new byte[20_000];
        byte[] heard = new byte[4 * message.Length];
        for (int sent = 0; slept.IsOpen; sent++)
        {
            Assert.InRange(sent, 0, 10_000);
            slept.Send(message);
            read.Send(message);
            port.Service();
            while (reader.Available > 0)
            {
                reader.Client.Receive(heard);
            }
        }

        Assert.True(read.IsOpen);

        ILink Accept()
        {
            ILink? link = null;
            PlayUntil(() => (link = port.Accept()) is not null);
            return link!;
        }
    }

    private RemoteMessenger Connect(string protocol, string key, float patience = 10)
    {
        _port = protocol == "TCP" ? new TcpPort("127.0.0.1", 0) : new EnetPort("127.0.0.1", 0);
        _door = new Door(_port, _room.NetworkKey, new Seats(_room), Admit);
        Preferences.Current.Set(CommonData.newGameServerIP, "127.0.0.1");
        Preferences.Current.Set(CommonData.newGameServerPort, _port.Port);
        UsersDataManager.instance.playUserData.uid = 2;
        PublicMatchData.My_Match_Room_Key = key;
        ZanraLobby2Game.Instance.networkKey = _room.NetworkKey;
        SceneObject holder = new(protocol);
        RemoteMessenger client = protocol == "TCP"
            ? holder.Add<TcpMessenger>()
            : holder.Add<ENetMessenger>(enet => enet.beginConnectTimeout = patience);
        client.SetOnConnected(() => _logins++);
        client.SetOnJoinFail(() => _joinFailures++);
        return client;
    }

    private void Admit(Seat seat, ILink link, LoginReq request)
    {
        _admitted.Add(request);
        _seat = seat;
        seat.Occupy(link);
        seat.Send(0, new LoginRes { result = _answer, peerid = seat.PeerID, charid = seat.CharID, nickname = "" });
    }

    private void PlayUntil(Func<bool> condition) => _game.RunUntil(() =>
    {
        _port?.Service();
        _door?.Step();
        return condition();
    });
}
