using Sideline;

/// <summary>A request over plain HTTP, and who gets its reply.</summary>
public sealed class WWWData
{
    /// <summary>The fetch that runs or has ended.</summary>
    public WebRequest? www;

    /// <summary>With a form the request is a POST.</summary>
    public Dictionary<string, string>? form;
    public string url = "";

    /// <summary>Its methods are called by name, unless there is a data callback.</summary>
    public SceneObject? receiver;
    public HttpModule.CallBeforFun? secuceessCallBeforFun;
    public HttpModule.CallBackData? secuccessCallBack;
    public HttpModule.CallAfterFun? secuceessCallAfterFun;
    public HttpModule.CallBackError? error;
    public string successMethod = "";

    /// <summary>Gets the reason of a refusal. "Retry" turns every error into the offer to try again.</summary>
    public string failMethod = "";

    /// <summary>How many more fetches may follow one that fails.</summary>
    public int retryCount;

    /// <summary>The request ran out of time.</summary>
    public bool failed;

    /// <summary>It goes to the game's server, whose reply is a length and gzip, and may report an error.</summary>
    public bool isGamePacket;
    public bool encoded;

    internal Routine? Fetching { get; set; }

    internal Routine? Timing { get; set; }

    /// <summary>The same request without its callbacks and its progress.</summary>
    public WWWData Clone() => new()
    {
        form = form,
        url = url,
        receiver = receiver,
        successMethod = successMethod,
        failMethod = failMethod,
        isGamePacket = isGamePacket,
        encoded = encoded,
    };
}
