using System.Collections;
using System.Text;
using Newtonsoft.Json;
using Sideline;

/// <content>Plain HTTP, for what must be asked before there is a socket.</content>
public sealed partial class HttpModule
{
    private const int FetchesAfterFailure = 20;
    private const double SecondsToAnswer = 10;

    /// <summary>The request whose failure is on the screen.</summary>
    private static WWWData? data_;

    /// <summary>The pictures that are being fetched.</summary>
    public readonly List<WWWData> HttpWWWDataList = [];

    public delegate void CallBeforFun();

    public delegate void CallBackData(string data);

    public delegate void CallAfterFun();

    public delegate void CallBackError(string err);

    /// <summary>An address with a query of names and values in turn, which are not escaped.</summary>
    public static string GetFullUrl(string host, string path, params string[]? args)
    {
        StringBuilder url = new(
            host.StartsWith("http", StringComparison.Ordinal) ? host + path : $"http://{host}{path}");
        for (int i = 0; args is not null && i + 1 < args.Length; i += 2)
        {
            url.Append($"{(i == 0 ? '?' : '&')}{args[i]}={args[i + 1]}");
        }

        return url.ToString();
    }

    /// <summary>Asks one host after the other until one answers. If none does, the last one's error is told.</summary>
    public static void GetHosts(
        string[]? hosts, string path, string[]? args, Action<string>? onSuccess, Action<string>? onFail)
        => instance.Run(AskInTurn(hosts ?? [], path, args, onSuccess, onFail));

    /// <summary>
    /// Reads the error fields of a reply, at any depth. A text that cannot be read is itself the reason.
    /// </summary>
    public static ErrorMsg GetError(string result)
    {
        ErrorMsg error = new();
        try
        {
            using JsonTextReader reader = JsonUtil.Open(result);
            while (reader.Read())
            {
                switch (JsonUtil.IsPropertyToken(reader) ? reader.Value : null)
                {
                    case "err":
                        error.err_type = JsonUtil.GetValueInt(reader);
                        break;
                    case "reason":
                        error.reason = JsonUtil.GetValue(reader);
                        break;
                    case "ok_load":
                        error.ok_load = JsonUtil.GetValue(reader);
                        break;
                    case "cancel_load":
                        error.cancel_load = JsonUtil.GetValue(reader);
                        break;
                }
            }
        }
        catch (Exception failure) when (failure is JsonException or FormatException or OverflowException)
        {
            (error.err_type, error.reason) = ((int)ReplyCode.Message, result);
        }

        return error;
    }

    /// <summary>The text of a game server's reply: two bytes of length, then gzip. Empty if it is cut short.</summary>
    /// <exception cref="InvalidDataException">What follows the length is no gzip.</exception>
    public static string ParseGzipData(byte[] bytes)
    {
        int length = bytes.Length < 2 ? 0 : HqMatchReceiveMsg.LittleEndianBytesToUshort(bytes, 0);
        return length == 0 || bytes.Length < length + 2 ? "" : HqPacketParser.UnGzipString(bytes[2..(length + 2)]);
    }

    /// <summary>
    /// Asks the game's server, or a whole address. After ten seconds in vain the user may try again or leave.
    /// </summary>
    public void Get(
        string param,
        SceneObject? receiver,
        string successMethod = "",
        string failMethod = "",
        CallBackData? successCallback = null,
        CallBeforFun? suceessCallBefor = null,
        CallAfterFun? sucessCallAfer = null)
    {
        WWWData data = Describe(param, receiver, successMethod, failMethod);
        (data.secuceessCallBeforFun, data.secuccessCallBack) = (suceessCallBefor, successCallback);
        data.secuceessCallAfterFun = sucessCallAfer;
        if (data.isGamePacket && PublicGameData.encode && param.Contains('?'))
        {
            data.url += LanguagePair;
            data.encoded = false;
        }

        Begin(data);
    }

    /// <summary>Asks once and says nothing of a failure. Without a receiver no callback is called.</summary>
    public void GetNoError(
        string param,
        SceneObject? receiver,
        string successMethod = "",
        string failMethod = "",
        CallBeforFun? suceessCallBefor = null,
        CallBackData? successCallback = null,
        CallAfterFun? sucessCallAfer = null,
        CallBackError? err = null)
    {
        WWWData data = Describe(param, receiver, successMethod, failMethod);
        (data.secuceessCallBeforFun, data.secuccessCallBack) = (suceessCallBefor, successCallback);
        (data.secuceessCallAfterFun, data.error) = (sucessCallAfer, err);
        Run(GetRoutineNoError(data));
    }

    /// <summary>Fetches a picture: one method of the receiver gets its bytes, or the other the error.</summary>
    public void GetJpgORPng(string param, SceneObject? receiver, string successMethod, string failMethod)
    {
        WWWData data = Describe(param, receiver, successMethod, failMethod);
        (data.url, data.isGamePacket, data.retryCount) = (param, false, FetchesAfterFailure);
        HttpWWWDataList.Add(data);
        Run(GetPicture(data));
    }

    /// <summary>The OK button of the box about a failed request.</summary>
    public void OnRetryGet()
    {
        if (data_ is { } data)
        {
            Begin(data);
        }
    }

    /// <summary>The Cancel button of the lobby's box about a failed request: back to the launch.</summary>
    public new void OnQuit()
    {
        KoNoScenceWinMgr.LoadedList.Clear();
        KoPOPWINMgr.winLoadedList.Clear();
        UISceneMgr.instance.LoadSceneAsync("launch", SceneLoading.LoadingType.FadeInOut);
    }

    /// <summary>The Cancel button of the title's box about a failed request.</summary>
    public void Quit() => Engine.Current.Quit();

    private static WWWData Describe(string param, SceneObject? receiver, string successMethod, string failMethod)
    {
        bool isWhole = param.StartsWith("http://", StringComparison.Ordinal);
        return new WWWData
        {
            url = isWhole ? param : PublicGameData.url + param,
            isGamePacket = !isWhole,
            receiver = receiver,
            successMethod = successMethod,
            failMethod = failMethod,
        };
    }

    private static WebRequest Fetch(WWWData data)
        => data.www = data.form is null ? WebRequest.Get(data.url) : WebRequest.Post(data.url, data.form);

    /// <summary>The text of a reply; none if the fetch failed or what came is damaged.</summary>
    private static string? TextOf(WebRequest fetch, bool isPacked)
    {
        try
        {
            return fetch.Error is not null ? null : isPacked ? ParseGzipData(fetch.Bytes) : fetch.Text;
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>Whether a failed fetch may be followed by another, which this uses up.</summary>
    private static bool Retry(WWWData data) => data.retryCount-- > 0;

    private static void Deliver(WWWData data, string text)
    {
        if (data.secuccessCallBack is null)
        {
            data.receiver.OrNull()?.Send(data.successMethod, text);
            return;
        }

        data.secuceessCallBeforFun?.Invoke();
        data.secuccessCallBack(text);
        data.secuceessCallAfterFun?.Invoke();
    }

    private static IEnumerator AskInTurn(
        string[] hosts, string path, string[]? args, Action<string>? onSuccess, Action<string>? onFail)
    {
        string lastError = "";
        foreach (string host in hosts)
        {
            using WebRequest fetch = WebRequest.Get(GetFullUrl(host, path, args));
            yield return fetch.Done;
            if (fetch.Error is null)
            {
                onSuccess?.Invoke(fetch.Text);
                yield break;
            }

            lastError = fetch.Error;
        }

        onFail?.Invoke(lastError);
    }

    private static IEnumerator GetRoutineNoError(WWWData data)
    {
        WebRequest fetch = Fetch(data);
        yield return fetch.Done;
        if (data.receiver != null && TextOf(fetch, isPacked: true) is { } text)
        {
            Deliver(data, text);
        }
    }

    private void Begin(WWWData data)
    {
        data.Fetching?.Stop();
        data.Timing?.Stop();
        (data.failed, data.retryCount) = (false, FetchesAfterFailure);
        data.Timing = Run(TimeoutRoutine(data));
        data.Fetching = Run(GetRoutine(data));
    }

    private IEnumerator GetRoutine(WWWData data)
    {
        do
        {
            WebRequest fetch = Fetch(data);
            yield return fetch.Done;
            if (TextOf(fetch, data.isGamePacket) is { } text)
            {
                data.Timing?.Stop();
                Answer(data, text);
                yield break;
            }
        }
        while (Retry(data));
    }

    private IEnumerator GetPicture(WWWData data)
    {
        WebRequest fetch;
        do
        {
            fetch = Fetch(data);
            yield return fetch.Done;
        }
        while (fetch.Error is not null && Retry(data));

        HttpWWWDataList.Remove(data);
        data.receiver.OrNull()?.Send(
            fetch.Error is null ? data.successMethod : data.failMethod, fetch.Error ?? (object)fetch.Bytes);
    }

    private IEnumerator TimeoutRoutine(WWWData data)
    {
        yield return Wait.Seconds(SecondsToAnswer);
        data.Fetching?.Stop();
        data.www?.Dispose();
        (data.www, data.failed) = (null, true);
        if (ZanraGameTitleStart.instance?.popWin is { } titleBox)
        {
            data_ = data;
            titleBox.ShowOkCancel(Localization.Localize("NetworkErrorInfo"), Object, nameof(OnRetryGet), nameof(Quit));
        }
        else
        {
            LoadingBarUI.instance?.Hide();
            OfferRetry(data);
        }
    }

    private void OfferRetry(WWWData data)
    {
        data_ = data;
        KoPOPWindowUI.instance.ShowOkCancel(
            Localization.Localize("NetworkErrorInfo"), Object, nameof(OnRetryGet), nameof(OnQuit));
    }

    private void Answer(WWWData data, string text)
    {
        ErrorMsg error = data.isGamePacket ? GetError(text) : new ErrorMsg();
        switch ((ReplyCode)error.err_type)
        {
            case ReplyCode.Success:
                Deliver(data, text);
                break;
            case not ReplyCode.Success when data.failMethod == "Retry":
                OfferRetry(data);
                break;
            case ReplyCode.Refused:
                data.receiver.OrNull()?.Send(data.failMethod, error.reason);
                data.error?.Invoke(error.reason);
                break;
            case ReplyCode.Choice:
                KoPOPWindowUI.instance.ShowOkCancel(error.reason, Object, error.ok_load, error.cancel_load);
                break;
            case ReplyCode.SessionOver:
                KoPOPWindowUI.instance.ShowOk(error.reason, Object, error.ok_load);
                break;
            default:
                KoPOPWindowUI.instance.ShowOk(error.reason, Object, "");
                break;
        }
    }
}
