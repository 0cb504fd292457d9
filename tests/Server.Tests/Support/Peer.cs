using System.Buffers.Binary;
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace BackEnd;

/// <summary>
/// Another player: the least that speaks the back end's protocol. The game is full of statics, so a process has room
/// for only one real client. Every call waits for its answer, and fails after a long while.
/// </summary>
public sealed class Peer : IDisposable
{
    private const int TcpMaxSegment = 2;

    private readonly TcpClient _socket = new(AddressFamily.InterNetwork) { NoDelay = true, ReceiveTimeout = 180_000 };
    private readonly List<(int Key, string Text)> _unread = [];
    private readonly bool _isChat;
    private int _tag = 2000;

    /// <param name="port">The function port, or the chat's.</param>
    /// <param name="isChat">Texts travel plain.</param>
    /// <param name="from">Another address of this machine, such as 127.0.0.2.</param>
    /// <param name="greeting">The first message.</param>
    /// <param name="isCramped">The system takes in little for him while he doesn't read, not some megabytes.</param>
    public Peer(
        int port, bool isChat = false, IPAddress? from = null, string greeting = Wire.Handshake, bool isCramped = false)
    {
        _isChat = isChat;
        if (isCramped)
        {
            // How much may lie on both sides follows from the size of a segment.
            _socket.ReceiveBufferSize = 4096;
            _socket.Client.SetRawSocketOption((int)SocketOptionLevel.Tcp, TcpMaxSegment, BitConverter.GetBytes(536));
        }

        _socket.Client.Bind(new IPEndPoint(from ?? IPAddress.Loopback, 0));
        _socket.Connect(IPAddress.Loopback, port);
        SendPlain(greeting);
    }

    public int Uid { get; private set; }

    /// <summary>Goes with every request; none leaves the key out.</summary>
    public string? Sid { get; set; }

    /// <summary>Logs in and returns the reply's one element, with its "err" and "detail".</summary>
    public JsonNode LogIn(string account, string password = "secret")
    {
        JsonNode reply = Try("login", $"account={Uri.EscapeDataString(account)}&pwd={Uri.EscapeDataString(password)}");
        if (reply["detail"] is { } detail)
        {
            (Uid, Sid) = (detail.Number("uid"), detail.Words("sid"));
        }

        return reply;
    }

    /// <summary>
    /// Goes the way of a new user to the lobby, with one name for account and player, and character 5.
    /// </summary>
    public Peer Join(string name)
    {
        LogIn(name);
        Ask("SetUserName", $"name={Uri.EscapeDataString(name)}&iconid=3");
        Ask("SelectInitRole", "side=1");
        return this;
    }

    /// <summary>Sends a request that must succeed, and returns the reply's detail.</summary>
    public JsonNode Ask(string function, string query = "") => DetailOf(Try(function, query));

    /// <summary>Sends a request and returns the reply's one element, whatever its "err".</summary>
    public JsonNode Try(string function, string query = "", int? tag = null)
        => AwaitElement(Begin(function, query, tag));

    /// <summary>Sends a request and returns the key of its reply, without waiting for it.</summary>
    public int Begin(string function, string query = "", int? tag = null)
    {
        int key = tag ?? ++_tag;
        Send(JsonSerializer.Serialize(new { key = $"{key}", path = $"/{function}", query = Complete(query) }));
        return key;
    }

    /// <summary>
    /// Sends a message of the match channel, and returns when it is handled: whoever hears of it has been told by then.
    /// </summary>
    public void Tell(string function, string query = "")
    {
        Send(JsonSerializer.Serialize(
            new { key = "1999", is_match = "1", path = $"/{function}", query = Complete(query) }));
        Try("CheckIfTimeOut");
    }

    /// <summary>The detail of the oldest unread push with a key.</summary>
    public JsonNode Await(PushKey key) => DetailOf(AwaitElement((int)key));

    /// <summary>The one element of the oldest unread frame with a key.</summary>
    public JsonNode AwaitElement(int key)
    {
        int place;
        while ((place = _unread.FindIndex(frame => frame.Key == key)) < 0)
        {
            _unread.Add(Receive());
        }

        string text = _unread[place].Text;
        _unread.RemoveAt(place);
        return JsonNode.Parse(text.Split('\n')[0]) is JsonArray and [JsonNode only] ? only : throw new InvalidDataException(text);
    }

    /// <summary>Takes the keys of the unread pushes, in order, after all that this peer has sent is handled.</summary>
    public int[] Drain()
    {
        Try("CheckIfTimeOut");
        int[] keys = [.. _unread.Select(frame => frame.Key)];
        _unread.Clear();
        return keys;
    }

    public void Send(string text) => SendPlain(_isChat ? text : Wire.Scramble(text));

    public void SendBytes(byte[] bytes) => _socket.GetStream().Write(bytes);

    /// <summary>The next frame from the socket.</summary>
    /// <exception cref="IOException">The back end has closed the connection.</exception>
    public (int Key, string Text) Receive()
    {
        byte[] head = new byte[6];
        _socket.GetStream().ReadExactly(head);
        byte[] rest = new byte[BinaryPrimitives.ReadUInt16LittleEndian(head.AsSpan(2)) - head.Length];
        _socket.GetStream().ReadExactly(rest);
        if (head is not [0x92, 0x3E, ..] || rest is not [.., 0xEC, 0x3E])
        {
            throw new InvalidDataException("A frame lacks its signatures.");
        }

        string payload = Encoding.UTF8.GetString(rest.AsSpan(..^2));
        return (
            BinaryPrimitives.ReadUInt16LittleEndian(head.AsSpan(4)),
            _isChat ? payload : Unzip(Convert.FromBase64String(Wire.Scramble(payload))));
    }

    public static string Unzip(byte[] bytes)
    {
        using StreamReader text = new(new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress));
        return text.ReadToEnd();
    }

    /// <summary>Ends the connection, and returns when the back end has noticed.</summary>
    public void HangUp()
    {
        NetworkStream stream = _socket.GetStream();
        _socket.Client.Shutdown(SocketShutdown.Send);
        try
        {
            stream.CopyTo(Stream.Null);
        }
        catch (IOException error) when (error.InnerException is SocketException { SocketErrorCode: SocketError.ConnectionReset })
        {
            // It has closed without reading all.
        }

        Dispose();
    }

    public void Dispose() => _socket.Dispose();

    private static JsonNode DetailOf(JsonNode element)
        => element["detail"] ?? throw new InvalidOperationException($"The back end says no: {element.ToJsonString()}");

    private string Complete(string query) => Sid is null ? query : $"sid={Sid}&{query}";

    private void SendPlain(string text)
    {
        byte[] message = [0, 0, 0, 0, .. Encoding.UTF8.GetBytes(text)];
        BinaryPrimitives.WriteInt32BigEndian(message, message.Length - 4);
        SendBytes(message);
    }
}

/// <summary>Members of a reply that must be there.</summary>
public static class ReplyMembers
{
    public static JsonNode Member(this JsonNode node, string key)
        => node[key] ?? throw new KeyNotFoundException($"\"{key}\" is not in {node.ToJsonString()}");

    public static int Number(this JsonNode node, string key) => (int)node.Member(key);

    public static string Words(this JsonNode node, string key) => node.Member(key).ToString();

    public static JsonNode[] Items(this JsonNode node, string key)
        => [.. node.Member(key).AsArray().OfType<JsonNode>()];
}
