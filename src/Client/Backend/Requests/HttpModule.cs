/// <summary>Asks the back end. There is no connection yet: requests are noted once and get no answer.</summary>
public sealed partial class HttpModule
{
    /// <summary>The one instance.</summary>
    public static HttpModule instance { get; } = new();

    /// <summary>Asks over the function socket.</summary>
    public void SocketGet(string request, bool isRetry, Action? before, Action<string>? reply, Action? after, Action? error, string json)
        => Note(request);

    /// <summary>Asks a web server, and needs no answer.</summary>
    public void GetNoError(
        string request, Sideline.SceneObject? receiver, string success, string fail, Action? before, Action<string>? reply, Action? after, Action? error)
        => Note(request);

    /// <summary>Reports the last operation of the interface.</summary>
    public void LastOperation(Action? before = null, Action<string>? reply = null, Action? after = null, Action? error = null)
        => Note(nameof(LastOperation));

    private static void Note(string request) => Log.WarnOnce($"There is no back end yet: \"{request.Split('?')[0]}\" gets no answer.");
}
