using System.Collections;
using System.Text;
using Ko;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>
/// The one way for screens and scripts to ask the back end, with a builder for each of its functions. In spite of the
/// name, most requests go over the function socket. A request reads "Function?key=value&amp;key=value"; it may hold a
/// password, so none is ever logged.
/// </summary>
public sealed partial class HttpModule : Component
{
    // Figures for the scripts' own requests. The module's waits stand where they are used.
    public const float TIMEOUT = 30;
    public const int MAX_RETRY = 2;
    public const float SOCKET_TIME_OUT_SECOND = 5;
    public const int INIT_TAG_KEY = 2000;
    public const int MAX_TAG_KEY = 10000;
    public const float RETRY_WAIT_SECONDS = 2;
    public const float DELAY_MILI_SECONDS = 1;
    public const int MIN_INTERVAL_MILI_SECONDS = 0;

    /// <summary>Stands in a query for an object or array, which a query cannot carry.</summary>
    private const string NestedValue = "nested";

    private static readonly Wait s_nextLook = Wait.Seconds(0.2);

    private static HttpModule? instance_;

    /// <summary>The module of the current scene: what still waits when the scene goes is never sent.</summary>
    public static HttpModule instance => instance_ = instance_.OrNull()
        ?? Scene.Find<HttpModule>()
        ?? new SceneObject(nameof(HttpModule)).Add<HttpModule>();

    private static UsersDataManager Account => UsersDataManager.instance;

    private static UserData User => Account.playUserData;

    /// <summary>The session of the account that is logged in; empty before the login.</summary>
    private static string Sid => Account.playUserData.sid;

    private static string LanguagePair => $"&language={(int)LocalUserData.language}";

    private static bool IsSocketConnected => HqFuncSocket.IsCreate && HqFuncSocket.instance.IsConnected();

    /// <summary>Appends a pair for each member of a JSON object. Texts are not escaped.</summary>
    /// <exception cref="JsonReaderException">The text is no JSON.</exception>
    public static void ConvertQueryParam(string query, StringBuilder builder)
    {
        JToken parsed = JsonUtil.Parse(query);
        if (parsed is not JObject members)
        {
            Log.Error($"The values of a request must be a JSON object, and are of the kind {parsed.Type}.");
            return;
        }

        foreach ((string name, JToken? member) in members)
        {
            string value = member is JValue plain ? JsonUtil.TextOf(plain.Value ?? "") : NestedValue;
            builder.Append($"&{name}={value}");
        }
    }

    /// <summary>
    /// Sends a request over the function socket, now or as soon as the lobby is connected. A screen passes the result on
    /// to <see cref="View.Ask"/>.
    /// </summary>
    public HqSocket.HqSocketMsg? SocketGet(
        string param,
        bool ifretry,
        HqSocket.CallBeforFun? callBefore = null,
        HqSocket.CallBackData? callBack = null,
        HqSocket.CallAfterFun? callAfter = null,
        HqSocket.CallBackError? err = null,
        string? jsonParams = "")
    {
        if (Split(param) is not (string path, string query))
        {
            return null;
        }

        HqSocket.HqSocketMsg request = new()
        {
            path = path,
            query = query,
            ifretry = ifretry,
            jsonParams = jsonParams,
            successCallBackBeforeFunc = callBefore,
            successCallBack = callBack,
            successCallBackAfterFunc = callAfter,
            callBackErr = err,
        };
        if (IsSocketConnected)
        {
            HqFuncSocket.instance.FuncSendMsg(request);
        }
        else
        {
            Run(SendWhenConnected(request));
        }

        return request;
    }

    /// <summary>Sends a message of the match channel. Outside the lobby only the notice of a result goes out.</summary>
    public void MatchSocketGet(string param, bool resultNotice = false)
    {
        if (Split(param) is not (string path, string query) || !(MatchManager.isActived || resultNotice))
        {
            return;
        }

        if (HqFuncSocket.IsCreate)
        {
            Send();
        }
        else
        {
            Run(SendWhenCreated(Send));
        }

        void Send() => HqFuncSocket.instance.MatchSendMsg(path, query);
    }

    /// <summary>Asks for any function, with the session and the members of a JSON object as its values.</summary>
    public HqSocket.HqSocketMsg? CommonAccess(
        string funcPath,
        string query,
        HqSocket.CallBeforFun? callBefore = null,
        HqSocket.CallBackData? callBack = null,
        HqSocket.CallAfterFun? callAfter = null,
        HqSocket.CallBackError? err = null,
        string? jsonParams = "")
        => SocketGet(RequestOf(funcPath, query), true, callBefore, callBack, callAfter, err, jsonParams);

    /// <summary>The same as <see cref="CommonAccess"/> on the match channel.</summary>
    public void MatchCommonAccess(string funcPath, string query) => MatchSocketGet(RequestOf(funcPath, query));

    /// <summary>
    /// Asks for any function, with the members of an object as its values. The scripts get the reply.
    /// </summary>
    public void SendMsg(string funcPath, object? arg) => CommonAccess(funcPath, JsonConvert.SerializeObject(arg));

    private static string Escaped(string? text) => UrlEscape.Of(text);

    /// <summary>Escapes a name, which may hold neither a quotation mark nor a backslash.</summary>
    private static string EscapedName(string? text) => UrlEscape.Of(CommonFunc.FixInputString(text ?? ""));

    private static string RequestOf(string function, string members)
    {
        StringBuilder request = new($"{function}?sid={Sid}");
        ConvertQueryParam(members, request);
        return request.ToString();
    }

    private static (string Path, string Query)? Split(string request)
        => (request + LanguagePair).Split('?') is [string function, string query, ..] ? ($"/{function}", query) : null;

    private static IEnumerator SendWhenCreated(Action send)
    {
        do
        {
            yield return s_nextLook;
        }
        while (!HqFuncSocket.IsCreate);

        send();
    }

    private static IEnumerator SendWhenConnected(HqSocket.HqSocketMsg request)
    {
        float askedAt = (float)Time.Real;
        int line = HqFuncSocket.instance.Line;
        do
        {
            yield return s_nextLook;

            // Nobody who has pressed a button expects its screen minutes later, nor on another line.
            if (HqFuncSocket.instance.Line != line
                || (request.question is not null && HqFuncSocket.CheckTimeOut(askedAt)))
            {
                request.question?.Lose();
                yield break;
            }
        }
        while (!MatchManager.isActived || !IsSocketConnected);

        HqFuncSocket.instance.FuncSendMsg(request);
    }

    /// <summary>Sends a request that is repeated when its reply is late.</summary>
    private HqSocket.HqSocketMsg? Ask(
        string request,
        HqSocket.CallBeforFun? before,
        HqSocket.CallBackData? data,
        HqSocket.CallAfterFun? after,
        HqSocket.CallBackError? error)
        => SocketGet(request, true, before, data, after, error);
}
