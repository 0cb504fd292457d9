namespace Sideline;

/// <summary>
/// What the program has to say of itself, at four levels. Lines go to every listener; a window prints them,
/// a test collects them.
/// </summary>
public static class Log
{
    private static readonly HashSet<string> s_said = [];
    private static readonly Lock s_lock = new();

    /// <summary>Told of every line, on the thread that wrote it.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>Whether anything but errors is told.</summary>
    public static bool IsOn { get; set; } = true;

    /// <summary>Something worth knowing.</summary>
    public static void Info(string text) => (IsOn ? Written : null)?.Invoke(LogLevel.Info, text);

    /// <summary>Something is odd, and the program went on with a default.</summary>
    public static void Warning(string text) => (IsOn ? Written : null)?.Invoke(LogLevel.Warning, text);

    /// <summary>Writes a line about something that failed.</summary>
    public static void Error(string text) => Written?.Invoke(LogLevel.Error, text);

    /// <summary>Writes a line with an error that nobody had expected.</summary>
    public static void Exception(string text) => Written?.Invoke(LogLevel.Exception, text);

    /// <summary>A warning that is given only the first time, for what would otherwise repeat every frame.</summary>
    public static void WarnOnce(string text)
    {
        lock (s_lock)
        {
            if (!s_said.Add(text))
            {
                return;
            }
        }

        Warning(text);
    }

    /// <summary>Lets <see cref="WarnOnce"/> say everything again, for a new game in the same process.</summary>
    public static void ForgetWarnings()
    {
        lock (s_lock)
        {
            s_said.Clear();
        }
    }
}
