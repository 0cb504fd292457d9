using System.Globalization;
using Sideline;

namespace Zanra;

/// <summary>Keeps the newest lines of several logs in memory, for debuggers and scripts.</summary>
[Unpatchable]
public sealed class DebugManager : Component
{
    public const string LOG_FILE_NAME = "Log";

    private const string LOG_FORMAT = "[{0:00}:{1:00}]\t{2}";
    private const int QUEUE_SIZE = 300_000;

    private readonly Dictionary<string, Queue<string>> logDictionary = [];

    /// <summary>The lines of a log, the oldest first; none for a log that has not begun.</summary>
    public IReadOnlyCollection<string> this[string key] => logDictionary.GetValueOrDefault(key) ?? [];

    /// <summary>Begins a log.</summary>
    public void Initialize(string key)
    {
        string began = $"{Sideline.Calendar.Now:yyyy-MM-dd HH:mm:ss}\n";
        logDictionary.Add(key, new([began, "Log recording started.\n", $"{new string('-', 40)}\n"]));
    }

    /// <summary>Adds a line, with the time that is left of the match.</summary>
    public void Add(string key, string value)
    {
        if (!logDictionary.ContainsKey(key))
        {
            Initialize(key);
        }

        Queue<string> lines = logDictionary[key];
        if (lines.Count > QUEUE_SIZE)
        {
            lines.Dequeue();
        }

        (int minutes, int seconds) = Math.DivRem((int)GameTime.matchRemain, 60);
        lines.Enqueue(string.Format(CultureInfo.InvariantCulture, LOG_FORMAT, minutes, seconds, value));
    }
}
