using System.Collections;
using System.Collections.Frozen;
using Newtonsoft.Json;
using Sideline;

/// <summary>
/// The connection for the back end's functions. It carries requests, whose replies come back under their tags;
/// messages of the match channel, which nobody tracks; and pushes, which go to whoever registered for their keys.
/// </summary>
public sealed partial class HqFuncSocket : HqSocket
{
    public const uint INIT_TAG_KEY = 2000;
    public const uint MAX_TAG_KEY = 9000;
    public const uint MAX_RETRY_COUNT = 2;

    /// <summary>The real seconds that a reply may take.</summary>
    public const float TIME_OUT_SECONDS = 10;

    /// <summary>
    /// The seconds between two questions for notices. The keep-alive has <see cref="LoopCheckSeconds"/>.
    /// </summary>
    public const float HEART_BEAT_SECONDS = 15;

    /// <summary>How long a push is expected after a message of the match channel; some bring none.</summary>
    private const double PushPatience = 0.25;

    /// <summary>The last tag that was given out.</summary>
    public static uint tagKey = INIT_TAG_KEY;

    private static readonly FrozenDictionary<string, FuncNetTag> s_functions
        = Enum.GetValues<FuncNetTag>().ToFrozenDictionary(function => $"/{function}");

    private static HqFuncSocket? _instance;

    public float LoopCheckSeconds = 2.5f;

    /// <summary>So many keep-alives without an answer end the connection.</summary>
    public int DISCONNECT_NUM = 3;

    /// <summary>The requests that wait for their replies, by tag.</summary>
    private readonly Dictionary<uint, HqSocketMsg> funcSendMsgDic = [];

    private readonly Dictionary<uint, HqSocketMsg> funcListenMsgDic = [];

    /// <summary>The handlers of pushes, by key. They outlive every connection.</summary>
    internal readonly Dictionary<uint, HqSocketMsg> matchSocketDic = [];

    private double _pushExpectedUntil;

    public static HqFuncSocket instance => _instance = _instance.OrNull() ?? Home().Add<HqFuncSocket>();

    /// <summary>Whether there is an instance; asking creates none.</summary>
    public static bool IsCreate => _instance != null;

    /// <summary>Counts the lines that were begun or given up. Restoring a lost one begins none.</summary>
    internal int Line { get; private set; }

    /// <summary>Whether a request waits for its reply.</summary>
    internal bool IsAsking => funcSendMsgDic.Count > 0;

    protected override bool AwaitsAnswer
        => base.AwaitsAnswer || IsAsking || Time.Real < _pushExpectedUntil;

    /// <summary>The envelope of a request.</summary>
    public static string getSendText(uint tag, string path, string query, string? jsonParams)
    {
        string rest = string.IsNullOrEmpty(jsonParams) ? "" : $",\"params\":{jsonParams}";
        return $"{{\"key\":\"{tag}\",{PathAndQuery(path, query)}{rest}}}";
    }

    /// <summary>Whether the reply to what was sent at a real time is late.</summary>
    public static bool CheckTimeOut(float sendDt) => Time.Real - sendDt > TIME_OUT_SECONDS;

    /// <summary>
    /// Connects, and begins to keep the connection alive and to ask for notices. What waits for an earlier one is given up.
    /// </summary>
    public void InitConnect(string ip, int port)
    {
        Line++;
        ClearCache();
        Init(ip, port, ConnectType.FUNC);
        Run(PollNotices());
        Run(KeepAlive());
    }

    /// <summary>
    /// Closes the connection until the next <see cref="InitConnect"/>. The component and its pushes stay.
    /// </summary>
    public void CloseAndDestory()
    {
        Line++;
        Close();
        StopRoutines();
        ClearCache();
    }

    /// <inheritdoc cref="FuncSendMsg(HqSocketMsg)"/>
    public void FuncSendMsg(
        string path,
        string query,
        bool ifretry,
        CallBeforFun? callBefore = null,
        CallBackData? callBack = null,
        CallAfterFun? callAfter = null,
        CallBackError? err = null,
        string? jsonParams = "")
    {
        HqSocketMsg request = Record(0, callBefore, callBack, callAfter, err);
        (request.path, request.query, request.ifretry, request.jsonParams) = (path, query, ifretry, jsonParams);
        FuncSendMsg(request);
    }

    /// <summary>
    /// Sends a request. If its reply never comes, none of the callbacks is called; only its question hears of that.
    /// </summary>
    public void FuncSendMsg(HqSocketMsg request)
    {
        request.key = IncrTagKey();
        request.tag = s_functions.GetValueOrDefault(request.path, FuncNetTag.BuyPlayerUseFrag);
        request.sendText = getSendText(request.key, request.path, request.query, request.jsonParams);
        if (funcSendMsgDic.Remove(request.key, out HqSocketMsg? unanswered))
        {
            Log.Error($"Every tag waits for a reply: \"{unanswered.path}\" is given up.");
            unanswered.question?.Lose();
        }

        funcSendMsgDic.Add(request.key, request);
        Send(request);
        if (IsConnected() && request.tag is FuncNetTag.BattleEnd or FuncNetTag.SetStoryResult)
        {
            UnreportedMatch.End();
        }
    }

    /// <summary>Sends a message of the match channel, which the back end answers with pushes if at all.</summary>
    public void MatchSendMsg(string path, string query)
    {
        _pushExpectedUntil = Time.Real + PushPatience;
        SendMsg($"{{\"key\":\"1999\",\"is_match\":\"1\",{PathAndQuery(path, query)}}}");
    }

    /// <summary>Sends a text as it is.</summary>
    public void funcSendMsg(string message) => SendMsg(message);

    /// <summary>The next tag that no request waits under, if there is one.</summary>
    public uint IncrTagKey()
    {
        uint tries = MAX_TAG_KEY - INIT_TAG_KEY;
        do
        {
            tagKey = tagKey + 1 >= MAX_TAG_KEY ? INIT_TAG_KEY : tagKey + 1;
        }
        while (funcSendMsgDic.ContainsKey(tagKey) && --tries > 0);

        return tagKey;
    }

    /// <summary>
    /// Registers the handlers of a push: in place of the earlier ones or, with the last flag, after them.
    /// </summary>
    public void AddMatchSocketMsg(
        MatchStatusKey tagKey,
        CallBeforFun? callbefor,
        CallBackData? callback,
        CallAfterFun? callAfter = null,
        CallBackError? callErr = null,
        bool addCallBack = false)
    {
        if (addCallBack && matchSocketDic.TryGetValue((uint)tagKey, out HqSocketMsg? entry))
        {
            entry.successCallBackBeforeFunc += callbefor;
            entry.successCallBack += callback;
            entry.successCallBackAfterFunc += callAfter;
            entry.callBackErr += callErr;
        }
        else
        {
            matchSocketDic[(uint)tagKey] = Record((uint)tagKey, callbefor, callback, callAfter, callErr);
        }
    }

    /// <summary>Takes handlers from a push. One that is left without a data callback goes to the scripts.</summary>
    public void RemoveMatchSocketDic(
        MatchStatusKey tagKey,
        CallBeforFun? callbefor,
        CallBackData? callback,
        CallAfterFun? callAfter = null,
        CallBackError? callErr = null)
    {
        if (matchSocketDic.TryGetValue((uint)tagKey, out HqSocketMsg? entry))
        {
            entry.successCallBackBeforeFunc -= callbefor;
            entry.successCallBack -= callback;
            entry.successCallBackAfterFunc -= callAfter;
            entry.callBackErr -= callErr;
        }
    }

    /// <summary>Listens for a key until the connection is lost.</summary>
    public void AddFuncSocketMsg(
        FuncStatusKey tagKey,
        CallBeforFun? callbefor,
        CallBackData? callback,
        CallAfterFun? callAfter = null,
        CallBackError? callErr = null)
        => funcListenMsgDic[(uint)tagKey] = Record((uint)tagKey, callbefor, callback, callAfter, callErr);

    public void OnSuccessGetNotice(string data)
    {
        if (MatchManager.isActived)
        {
            MatchManager.instance.OnSuccessGetNotice(data);
        }
    }

    public override void SendHeartBeat() => HttpModule.instance.InitConnect(false);

    /// <summary>In the lobby the user is asked; a match is not disturbed.</summary>
    public override void OnDisconnect()
    {
        if (!MatchManager.isActived)
        {
            RenewConnect();
            return;
        }

        // The bar would swallow the press on the box.
        LoadingBarUI.DestroyInstance();
        Run(AskToRenew());
    }

    protected override void OnCreated() => AddMatchSocketMsg(MatchStatusKey.HeartReply, null, OnSuccessHeartReply);

    protected override void ReadMsg()
    {
        base.ReadMsg();
        if (funcSendMsgDic.Count > 0 && IsConnected())
        {
            HandleLateReplies();
        }
    }

    protected override void OnReceived(HqMatchReceiveMsg frame)
    {
        _pushExpectedUntil = 0;
        if (funcSendMsgDic.Remove(frame.key, out HqSocketMsg? record)
            || funcListenMsgDic.TryGetValue(frame.key, out record)
            || matchSocketDic.TryGetValue(frame.key, out record))
        {
            int end = frame.msg.IndexOf('\n', StringComparison.Ordinal);
            (record.receiveText, record.holdings)
                = end < 0 ? (frame.msg, "") : (frame.msg[..end], frame.msg[(end + 1)..]);

            // First, because whoever takes the reply may switch the control that has asked off for good.
            record.question?.End();
            ProfilerSample.BeginSample(record.path);
            HandleSocketMsg(record);
            ProfilerSample.EndSample();
        }
    }

    protected override void ShowLoadingBar()
    {
        if (!MatchManager.isActived)
        {
            return;
        }

        LoadingBarUI.instance?.Show(true, Math.Max(1, PublicMatchData.MAX_RECONNECT_COUNT - _reconnectNum));
        if (TopMain.Instance is { Object.ActiveInScene: true } topBar)
        {
            topBar.CancleMatchInfo();
        }
    }

    protected override void HideLoadingBar()
    {
        LoadingBarUI.instance?.Hide();
        foreach (HqSocketMsg request in funcSendMsgDic.Values)
        {
            request.retryCount = 0;
        }

        AskWhatWasDone();
        if (BackEndAddress.HasRestarted)
        {
            BackEndAddress.HasRestarted = false;
            MatchManager.instance.AddMsg(Localization.Localize("SERVER_RESTARTED"));
        }
    }

    protected override void ConnectSuccess()
    {
        // In this order: who is in the lobby has played his match to its end, though its report is still to come.
        UnreportedMatch.Announce();
        MatchManager.instance.ResetMatchStatus();
        ArrangedMatch.AskWhetherGone();
    }

    protected override void ClearCache()
    {
        foreach (HqSocketMsg request in funcSendMsgDic.Values)
        {
            request.question?.Lose();
        }

        funcSendMsgDic.Clear();
        funcListenMsgDic.Clear();
    }

    private static string PathAndQuery(string path, string query)
        => $"\"path\":{JsonConvert.ToString(path)},\"query\":{JsonConvert.ToString(query)}";

    private static HqSocketMsg Record(
        uint key, CallBeforFun? before, CallBackData? data, CallAfterFun? after, CallBackError? error) => new()
        {
            key = key,
            successCallBackBeforeFunc = before,
            successCallBack = data,
            successCallBackAfterFunc = after,
            callBackErr = error,
        };

    private void Send(HqSocketMsg request)
    {
        request.sendDt = (float)Time.Real;
        SendMsg(request.sendText);
    }

    /// <summary>What was asked before may have been done without an answer. Outside the lobby nobody needs to know yet.</summary>
    private static void AskWhatWasDone()
    {
        if (KoGameMainUIStart.Instance is not null)
        {
            UsersDataManager.instance.AskAnew();
        }
    }

    private void HandleLateReplies()
    {
        bool isGivenUp = false;
        foreach ((uint tag, HqSocketMsg request) in funcSendMsgDic)
        {
            if (!CheckTimeOut(request.sendDt))
            {
                continue;
            }

            if (!request.ifretry)
            {
                funcSendMsgDic.Remove(tag);
                request.question?.Lose();
                isGivenUp = true;
            }
            else if (++request.retryCount > MAX_RETRY_COUNT)
            {
                SetReConnectStatus();
                return;
            }
            else
            {
                Send(request);
            }
        }

        if (isGivenUp)
        {
            AskWhatWasDone();
        }
    }

    /// <summary>
    /// Nothing else renews the connection, so the question waits for the box, and comes again if a scene took it along.
    /// </summary>
    private IEnumerator AskToRenew()
    {
        while (currentStatus == ConnectStatus.DISCONNECTED)
        {
            if (!MatchManager.isActived)
            {
                RenewConnect();
                yield break;
            }

            KoPOPWindowUI.instance.ShowOkCancel(
                Localization.Localize("Network_Error"), Object, nameof(RenewConnect), "LoadTitle");
            yield return null;
        }
    }

    private IEnumerator KeepAlive()
    {
        Wait period = Wait.RealSeconds(LoopCheckSeconds);
        yield return period;
        while (true)
        {
            yield return period;
            if (!MatchManager.isActived)
            {
                continue;
            }

            if (IsConnected())
            {
                heartReply++;
                SendHeartBeat();
            }

            if (heartReply >= DISCONNECT_NUM && currentStatus == ConnectStatus.CONNECTED)
            {
                heartReply = 0;
                SetReConnectStatus();
            }
        }
    }

    private IEnumerator PollNotices()
    {
        Wait period = Wait.RealSeconds(HEART_BEAT_SECONDS);
        while (true)
        {
            yield return period;

            // Without a line the questions would wait for one, and all go out at once when it is back.
            if (IsConnected())
            {
                HttpModule.instance.GetNotice(callBack: OnSuccessGetNotice);
            }
        }
    }
}
