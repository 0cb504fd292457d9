using System.Collections.Concurrent;
using Sideline;

/// <summary>Collects what is logged meanwhile, by whichever thread.</summary>
public sealed class LogLines : IDisposable
{
    private readonly ConcurrentQueue<string> _lines = [];
    private readonly LogLevel _least;

    /// <param name="least">Lines of less weight are left out.</param>
    public LogLines(LogLevel least = LogLevel.Info)
    {
        _least = least;
        Log.Written += Add;
    }

    public string[] Lines => [.. _lines];

    public void Dispose() => Log.Written -= Add;

    private void Add(LogLevel level, string line)
    {
        if (level >= _least)
        {
            _lines.Enqueue(line);
        }
    }
}
