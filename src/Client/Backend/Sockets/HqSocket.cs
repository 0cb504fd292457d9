using System.Buffers.Binary;
using System.Collections;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>
/// A TCP connection to the back end that connects again by itself. Callers never hear of a failure: what is sent
/// without a connection is lost, and only the end of all attempts reaches the user, through the subclass.
/// </summary>
public partial class HqSocket : Component, IHqMessenger
{
    public const string AuthLoginKey = Wire.Handshake;

    /// <summary>The seconds that the last keep-alive took there and back.</summary>
    public static float PING;

    /// <summary>Keep-alives that were sent and are not answered yet.</summary>
    public int heartReply;

    /// <summary>Whether messages travel scrambled, and those of the back end compressed.</summary>
    public bool ifCompress = true;

    /// <summary>Guards the received frames, which another thread adds.</summary>
    private readonly Lock lockObj = new();

    private readonly Queue<HqMatchReceiveMsg> _receiveList = new();
    private readonly DynamicBuffer _sendBuffer = new(maxSize: 4 * Wire.LongestMessage);

    public delegate void CallBeforFun();

    public delegate void CallBackData(string data);

    public delegate void CallAfterFun();

    public delegate void CallBackError(string err);

    /// <summary>How many messages one frame takes up at most. They may come one by one, or many in the same frame.</summary>
    internal int MostAtOnce { get; set; } = int.MaxValue;

    /// <summary>Whether the back end owes an answer, for which a game without a window has to slow down.</summary>
    protected virtual bool AwaitsAnswer => heartReply > 0;

    /// <summary>The first bytes of every connection.</summary>
    public static byte[] GetLoginSendByte() => Framed(Encoding.UTF8.GetBytes(AuthLoginKey));

    public virtual bool IsConnected() => _socket is { Connected: true } && currentStatus == ConnectStatus.CONNECTED;

    /// <summary>Queues a message for the end of the frame.</summary>
    public virtual void SendMsg(string message)
    {
        if (!IsConnected())
        {
            return;
        }

        // Length and body go in as one piece, so that the buffer never holds the one without the other.
        byte[] body = ifCompress ? HqMatchReceiveMsg.EncodeMessage(message) : Encoding.UTF8.GetBytes(message);
        if (body.Length > Wire.LongestMessage || !_sendBuffer.Write(Framed(body), 0, sizeof(int) + body.Length))
        {
            Log.Warning($"A message of {body.Length} bytes to the back end finds no room and is dropped.");
        }
    }

    public virtual void SendHeartBeat()
    {
    }

    /// <summary>The back end is there. If it echoes the time of sending as "tick", that gives the ping.</summary>
    public virtual void OnSuccessHeartReply(string data)
    {
        if (IsDestroyed)
        {
            return;
        }

        heartReply = 0;
        JToken? detail = CommonFunc.ParseJsonData((JsonUtil.Parse(data) as JArray)?.First, "detail");
        if (CommonFunc.CheckJsonDataHasKey(detail, "tick"))
        {
            PING = (float)Time.Real - CommonFunc.ParseFloatFromString(detail, "tick");
        }
    }

    /// <summary>Keeps a frame for the game's thread. Any thread may call this.</summary>
    internal void Receive(HqMatchReceiveMsg frame)
    {
        lock (lockObj)
        {
            if (!IsDestroyed)
            {
                _receiveList.Enqueue(frame);
            }
        }

        _engine?.TakeAnswer();
    }

    /// <summary>The object that carries all connections through every change of scenes.</summary>
    protected static SceneObject Home()
    {
        if (Scene.Find(nameof(HqSocket)) is { } known)
        {
            return known;
        }

        SceneObject home = new(nameof(HqSocket));
        home.Persist();
        return home;
    }

    /// <summary>
    /// Handles the frames that have arrived. After a handler's failure the others wait for the next frame.
    /// </summary>
    protected virtual void ReadMsg()
    {
        lock (lockObj)
        {
            // A connection that has ended has nothing more to wait for.
            int left = currentStatus == ConnectStatus.CONNECTED ? MostAtOnce : int.MaxValue;
            while (left-- > 0 && _receiveList.TryDequeue(out HqMatchReceiveMsg? frame))
            {
                OnReceived(frame);
            }
        }
    }

    protected virtual void OnReceived(HqMatchReceiveMsg frame)
    {
    }

    protected override void OnFrame()
    {
        if (currentStatus == ConnectStatus.RECONNECT)
        {
            // Its last words came before the end: they may say why, and that nobody wants it back. The receiving thread
            // cannot do any of this.
            ReadMsg();
            if (currentStatus == ConnectStatus.RECONNECT)
            {
                ClearCache();
                currentStatus = ConnectStatus.READY_TO_RECONNECT;
                BeginAttempt();
            }
        }

        if (IsConnected())
        {
            ReadMsg();
        }
    }

    protected override void OnDestroyed() => Close();

    private static byte[] Framed(byte[] body)
    {
        byte[] frame = new byte[sizeof(int) + body.Length];
        BinaryPrimitives.WriteInt32BigEndian(frame, body.Length);
        body.CopyTo(frame, sizeof(int));
        return frame;
    }

    private IEnumerator FlushEveryFrame()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (currentStatus != ConnectStatus.CONNECTED)
            {
                continue;
            }

            if (_socket is not { Connected: true } socket || !Flush(socket))
            {
                SetReConnectStatus();
            }
            else if (AwaitsAnswer)
            {
                Engine.Current.AwaitAnswer();
            }
        }
    }

    private bool Flush(Socket socket)
    {
        int unsent = _sendBuffer.GetReadRemainBufferLength();
        if (unsent == 0)
        {
            return true;
        }

        int sent = socket.Send(
            _sendBuffer.Buffer, _sendBuffer.ReadPosition, unsent, SocketFlags.None, out SocketError error);
        _sendBuffer.AddReadPosition(sent);
        Sent = (Sent.From, Sent.Bytes + sent);
        return error is SocketError.Success or SocketError.WouldBlock;
    }

    /// <summary>Our end of the last connection, and the bytes of all messages that went out over it.</summary>
    internal (EndPoint? From, int Bytes) Sent { get; private set; }

    /// <summary>How many messages have come over the last connection.</summary>
    internal int Heard => reader?.Frames ?? 0;

    /// <summary>The tags and keys of what has arrived, and waits for the next frame.</summary>
    internal ushort[] Arrived
    {
        get
        {
            lock (lockObj)
            {
                return [.. _receiveList.Select(frame => frame.key)];
            }
        }
    }

    /// <summary>Drops what has not been sent or taken up yet.</summary>
    internal void ForgetTraffic()
    {
        reader = null;
        _sendBuffer.CleanALL();
        lock (lockObj)
        {
            _receiveList.Clear();
        }
    }
}
