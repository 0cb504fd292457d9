/// <summary>Work for the framework's worker thread: what to do and with what.</summary>
public sealed class ThreadEvent
{
    public string Key = "";
    public readonly List<object> evParams = [];
}
