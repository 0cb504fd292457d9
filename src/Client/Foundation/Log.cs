using Sideline;

/// <summary>
/// The client's way to write to the engine's log: plain lines as they are, and lines put together from a format.
/// </summary>
public static class Log
{
    /// <inheritdoc cref="Sideline.Log.Written"/>
    public static event Action<LogLevel, string>? Written
    {
        add => Sideline.Log.Written += value;
        remove => Sideline.Log.Written -= value;
    }

    /// <summary>Something worth knowing, with its values in the places {0}, {1} and so on.</summary>
    public static void Normal(string format, params object?[] args) => Info(string.Format(format, args));

    /// <summary>Something odd, with its values in the places {0}, {1} and so on.</summary>
    public static void Warning(string format, params object?[] args) => Warning(string.Format(format, args));

    /// <summary>What a list holds, in one line.</summary>
    public static void List<T>(string listName, IReadOnlyCollection<T> list)
        => Info($"{listName}({list.Count}): {string.Concat(list.Select(item => $"{item},"))}");

    /// <inheritdoc cref="Sideline.Log.Info"/>
    public static void Info(string text) => Sideline.Log.Info(text);

    /// <inheritdoc cref="Sideline.Log.Warning"/>
    public static void Warning(string text) => Sideline.Log.Warning(text);

    /// <inheritdoc cref="Sideline.Log.Error"/>
    public static void Error(string text) => Sideline.Log.Error(text);

    /// <inheritdoc cref="Sideline.Log.WarnOnce"/>
    public static void WarnOnce(string text) => Sideline.Log.WarnOnce(text);
}
