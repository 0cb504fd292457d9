using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using CorvoBridge;
using Sideline;
using Zanra;
using Zanra.Network;

/// <summary>The transport that no mode selects, against a bare socket.</summary>
public sealed class SpareTransportTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly TcpListener _port = new(IPAddress.Loopback, 0);

    public void Dispose()
    {
        _game.Dispose();
        _port.Dispose();
    }

    [Fact]
    public void ItLogsInWithoutALineAndLeavesAtAnOverlongMessage()
    {
        _port.Start();
        Preferences.Current.Set(CommonData.newGameServerIP, "127.0.0.1");
        Preferences.Current.Set(CommonData.newGameServerPort, ((IPEndPoint)_port.LocalEndpoint).Port);
        CorvoMessenger client = new SceneObject("Corvo")
            .Add<CorvoMessenger>(corvo => corvo.beginConnectTimeout = corvo.loginTimeout = 1e6f);
        GameController log = client.Object.Add<GameController>(
            controller => controller.service = client.Get<CCorvoBridgeService>());
        using Socket server = _port.AcceptSocket();
        _game.RunUntil(() => server.Available > 0);
        byte[] heard = new byte[server.Available];
        server.Receive(heard);
        Assert.Equal(PacketID.LOGINREQ, Packet.DecodeForTCP(heard)?.messageID);

        Say(server, new LoginRes { peerid = 4, charid = 5, nickname = "" });
        _game.RunUntil(client.IsConnected);
        Assert.Equal((4u, 5u), (Message.Channel.peerID, Character.userCharID));

        Say(server, new Chat { messageKey = new string('x', CCorvoBridgeService.LongestMessage) });
        _game.RunUntil(() => log.received_msg == "on connected\nonMessage\ndisconnected\n");
        Assert.False(client.IsConnected());
    }

    private static void Say(Socket server, Message message)
    {
        byte[] frame = Packet.Encode(Message.ToID(message.GetType()), 0, message, leaveOutLength: false).ToArray();
        BinaryPrimitives.WriteUInt16LittleEndian(frame, (ushort)frame.Length);
        server.Send(frame);
    }
}
