using System.Collections.Concurrent;

namespace Quorra;

/// <summary>
/// The scripts' way to the back end. Their own socket has no server to talk to: connecting and sending over it are
/// noted once.
/// </summary>
public sealed class NetworkManager : Manager
{
    private const string Module = "Network";

    private static readonly ConcurrentQueue<KeyValuePair<int, ByteBuffer>> sEvents = new();

    private LuaFunction? getInfoFun;
    private LuaFunction? getInfoFunAfter;

    /// <summary>Has the scripts told of something that the connection brought. Any thread may call this.</summary>
    public static void AddEvent(int code, ByteBuffer data) => sEvents.Enqueue(KeyValuePair.Create(code, data));

    /// <summary>Connects the scripts' socket.</summary>
    public void SendConnect() => NoteSocket();

    /// <summary>Sends bytes over the scripts' socket.</summary>
    public void SendMessage(ByteBuffer buffer) => NoteSocket();

    /// <summary>Calls a function of the scripts' network module.</summary>
    public object?[]? CallMethod(string func, params object?[] args) => Util.CallMethod(Module, func, args);

    /// <summary>Tells the scripts that the connection can be used.</summary>
    public void OnInit() => CallMethod("Start");

    /// <summary>Tells the scripts that the connection ends.</summary>
    public void Unload() => CallMethod("Unload");

    /// <summary>Asks the game's web server for the scripts.</summary>
    public void SendMessage(string request, LuaFunction? func, LuaFunction? after)
    {
        HttpModule.instance.GetNoError(request, Object, "", "", null, GetBackinto, GetBackinfoAfter, null);
        getInfoFun = func;
        getInfoFunAfter = after;
    }

    /// <summary>Asks over the function socket for the scripts.</summary>
    public void SocketGet(string request, LuaFunction? func, LuaFunction? after)
    {
        HttpModule.instance.SocketGet(request, false, null, GetBackinto, GetBackinfoAfter, null, "");
        getInfoFun = func;
        getInfoFunAfter = after;
    }

    /// <summary>Hands a reply to the scripts.</summary>
    public void GetBackinto(string info) => getInfoFun?.Call(info);

    /// <summary>Tells the scripts that a request is over.</summary>
    public void GetBackinfoAfter() => getInfoFunAfter?.Call();

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        while (sEvents.TryDequeue(out KeyValuePair<int, ByteBuffer> next))
        {
            facade.SendMessageCommand(NotiConst.DispatchLuaMessage, next);
        }
    }

    /// <inheritdoc/>
    protected override void OnDestroyed() => Log.Info("~NetworkManager was destroy");

    private static void NoteSocket() => Log.WarnOnce("The scripts' own socket has no server.");
}
