using System.Buffers.Binary;
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Text;
using BackEnd;
using Newtonsoft.Json.Linq;

/// <summary>The other end of one of the game's sockets, which says only what a test makes it say.</summary>
public sealed class SilentBackEnd : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly Sideline.Engine _engine;
    private readonly HqSocket _client;
    private TcpClient _line;
    private (EndPoint? From, int Bytes) _heard;

    /// <summary>Returns when the game has connected. From then on its time no longer keeps to the wall clock.</summary>
    public SilentBackEnd(Sideline.Engine engine, HqSocket client, Action<int> connect)
    {
        (_engine, _client) = (engine, client);
        _listener.Start();
        connect(((IPEndPoint)_listener.LocalEndpoint).Port);
        _line = Accept();
    }

    public static SilentBackEnd OfFunctions(Sideline.Engine engine)
        => new(engine, HqFuncSocket.instance, port => HqFuncSocket.instance.InitConnect("127.0.0.1", port));

    /// <summary>A frame as the function port sends it.</summary>
    public static byte[] Frame(int key, string text, bool isPacked = true)
    {
        byte[] payload = Encoding.UTF8.GetBytes(isPacked ? Wire.Scramble(Convert.ToBase64String(Gzip(text))) : text);
        int length = payload.Length + 8;
        return [0x92, 0x3E, (byte)length, (byte)(length >> 8), (byte)key, (byte)(key >> 8), .. payload, 0xEC, 0x3E];
    }

    public static byte[] Gzip(string text)
    {
        using MemoryStream packed = new();
        using (GZipStream packer = new(packed, CompressionMode.Compress))
        {
            packer.Write(Encoding.UTF8.GetBytes(text));
        }

        return packed.ToArray();
    }

    /// <summary>Plays a frame, and takes all messages that the game has sent since the last look.</summary>
    public List<string> Heard()
    {
        List<string> messages = [];
        Hear(messages);
        _engine.Step();
        Hear(messages);
        return messages;
    }

    /// <summary>The same as requests: "/path?query".</summary>
    public List<string> HeardRequests()
        => Heard().Select(JObject.Parse).Select(sent => $"{sent["path"]}?{sent["query"]}").ToList();

    /// <summary>
    /// Sends a text, and plays until the function socket has handled it or has given up the connection.
    /// </summary>
    public void Say(int key, string text)
    {
        bool isThrough = false;
        HqFuncSocket.instance.AddFuncSocketMsg(HqFuncSocket.FuncStatusKey.RankGame, null, _ => isThrough = true);
        Send([.. Frame(key, text), .. Frame((int)HqFuncSocket.FuncStatusKey.RankGame, "[]")]);
        PlayInRealTimeUntil(() => isThrough || !_client.IsConnected());
    }

    public void Send(byte[] bytes) => _line.GetStream().Write(bytes);

    /// <summary>Ends the connection, and returns when the game's socket has noticed, before its next frame.</summary>
    public void HangUp()
    {
        _line.Dispose();
        Eventually.Holds(() => !_client.IsConnected());
    }

    /// <summary>The game has made a new connection, which nobody has taken yet.</summary>
    public bool IsCalledAgain => _listener.Pending();

    /// <summary>Plays until the game has made a new connection.</summary>
    public void AcceptAgain()
    {
        _line.Dispose();
        _line = Accept();
    }

    public void PlayInRealTimeUntil(Func<bool> holds)
    {
        _engine.KeepsToWallClock = true;
        OnlineGame.PlayUntil(_engine, () =>
        {
            _engine.AwaitAnswer();
            return holds();
        });
        _engine.KeepsToWallClock = false;
    }

    public void Dispose()
    {
        _line.Dispose();
        _listener.Dispose();
    }

    private TcpClient Accept()
    {
        PlayInRealTimeUntil(() => _listener.Pending() && _client.IsConnected());
        _line = _listener.AcceptTcpClient();
        _line.ReceiveTimeout = 60_000;
        Assert.Equal([0, 0, 0, 12, .. Encoding.ASCII.GetBytes(HqSocket.AuthLoginKey)], Read(16));
        _heard = (_line.Client.RemoteEndPoint, 0);
        return _line;
    }

    /// <summary>What the game has sent may still be on its way. It may have a newer line, too.</summary>
    private void Hear(List<string> messages)
    {
        while (Equals(_client.Sent.From, _heard.From) && _heard.Bytes < _client.Sent.Bytes)
        {
            string body = Encoding.UTF8.GetString(Read(BinaryPrimitives.ReadInt32BigEndian(Read(4))));
            messages.Add(_client.ifCompress ? Wire.Scramble(body) : body);
        }
    }

    private byte[] Read(int count)
    {
        byte[] bytes = new byte[count];
        _line.GetStream().ReadExactly(bytes);
        _heard.Bytes += count;
        return bytes;
    }
}
