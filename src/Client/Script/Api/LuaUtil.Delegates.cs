/*
 * Wraps a Lua function in a delegate of the exact type that an event, a socket, a web request or a
 * video player takes. Each call makes a new delegate that holds the function and forwards its
 * arguments; the function's results are dropped. Two delegates made from the same function are not
 * equal, so a script has to store the one it registered and hand that same one back to remove it.
 */
using Sideline;

/// <content>
/// Script functions as delegates of the program. The binding makes these by itself for a parameter; a script asks for
/// one here when it has to keep it, since only the very same delegate can be removed again.
/// </content>
public static partial class LuaUtil
{
    public static Action GetAction(LuaFunction func) => () => func.Call();

    public static Action GetEngineAction(LuaFunction func) => () => func.Call();

    /// <summary>
    /// The variants differ only in the delegate's type. C# does not convert between delegate types,
    /// even with equal parameters, so the method must match the receiving member.
    /// </summary>
    public static Action<int> GetAction_Int(LuaFunction func) => value => func.Call(value);

    public static Action<float> GetAction_Float(LuaFunction func) => value => func.Call(value);

    public static Action<bool> GetAction_Boolean(LuaFunction func) => value => func.Call(value);

    public static Action<string?> GetStringAction(LuaFunction func) => value => func.Call(value);

    public static Action<string?> GetAction_EngineActionString(LuaFunction func) => value => func.Call(value);

    public static Action<bool> GetAction_EngineActionBoolean(LuaFunction func) => value => func.Call(value);

    public static Action<float> GetAction_EngineActionFloat(LuaFunction func) => value => func.Call(value);

    public static Action<TeamUserData?> GetAction_TeamUserData(LuaFunction func) => value => func.Call(value);

    public static Action<TrainFormationData?> GetAction_TrainFormationData(LuaFunction func)
        => value => func.Call(value);

    public static Action<SceneObject?> GetAction_SceneObject(LuaFunction func) => value => func.Call(value);

    /// <summary>
    /// The array is wrapped in another one, so the function gets it whole as a single argument
    /// instead of one argument per object.
    /// </summary>
    public static Action<object[]?> GetAction_EngineObjects(LuaFunction func) => objects => func.Call([objects]);

    public static HqSocket.CallBeforFun GetHqScoket_CallBeforeFunc(LuaFunction func) => () => func.Call();

    public static HqSocket.CallAfterFun GetHqSocket_CallAfterFunc(LuaFunction func) => () => func.Call();

    public static HqSocket.CallBackData GetHqSocket_CallBackData(LuaFunction func) => value => func.Call(value);

    /// <summary>
    /// Gives the socket's CallBackData, not an Action&lt;string?&gt;; GetStringAction makes that
    /// one.
    /// </summary>
    public static HqSocket.CallBackData GetAction_String(LuaFunction func) => value => func.Call(value);

    public static HqSocket.CallBackError GetHqSocket_CallBackError(LuaFunction func) => value => func.Call(value);

    public static HttpModule.CallBackData GetHttpModule_CallBackData(LuaFunction func) => value => func.Call(value);

    public static HttpModule.CallBackError GetHttpModule_CallBackError(LuaFunction func) => value => func.Call(value);

    public static VideoPlayer.VideoEnd GetVideoEnd_CallBack(LuaFunction func) => () => func.Call();

    public static VideoPlayer.VideoReady GetVideoReady_CallBack(LuaFunction func) => () => func.Call();

    public static VideoPlayer.VideoFirstFrameReady GetVideoFirstFrameReady_CallBack(LuaFunction func)
        => () => func.Call();

    /// <summary>
    /// Passes two numbers and no player, unlike GetVideoError_CallBack2, whose function gets the
    /// player first.
    /// </summary>
    public static VideoPlayer.VideoError GetVideoError_CallBack(LuaFunction func)
        => (code, extra) => func.Call(code, extra);

    /// <summary>
    /// OrNull can turn the player into null, so the function has to be ready for nil as its first
    /// argument. The two methods below do the same.
    /// </summary>
    public static EngineVideoCtrl.VideoEnd GetVideoEnd_CallBack2(LuaFunction func)
        => (player, kind, code) => func.Call(player.OrNull(), kind, code);

    public static EngineVideoCtrl.VideoReady GetVideoReady_CallBack2(LuaFunction func)
        => (player, kind, code) => func.Call(player.OrNull(), kind, code);

    public static EngineVideoCtrl.VideoError GetVideoError_CallBack2(LuaFunction func)
        => (player, kind, code) => func.Call(player.OrNull(), kind, code);

    /// <summary>
    /// The way back: lets a script run a delegate that it was given or has made here. The action
    /// must not be null.
    /// </summary>
    public static void InvokeAction(Action action) => action();

    public static void InvokeAction_Int(Action<int> action, int value) => action(value);
}
