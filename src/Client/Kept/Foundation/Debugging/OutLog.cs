using Sideline;

/// <summary>Keeps what went wrong for the rest of the frame, and the newest lines that were given to it.</summary>
public sealed class OutLog : Component
{
    private const int MostLines = 20;

    private static readonly List<string> mLines = [];
    private static readonly List<string> mErrorTxt = [];

    /// <summary>The newest lines, the oldest first.</summary>
    public static IReadOnlyList<string> Lines => mLines;

    /// <summary>Each error of this frame: its text, then where it came from.</summary>
    public static IReadOnlyList<string> Errors
    {
        get
        {
            lock (mErrorTxt)
            {
                return [.. mErrorTxt];
            }
        }
    }

    /// <summary>Keeps a line with these values.</summary>
    public static void Log(params object?[] objs)
    {
        if (mLines.Count > MostLines)
        {
            mLines.RemoveAt(0);
        }

        mLines.Add(string.Join(", ", objs));
    }

    /// <summary>Keeps an error; on the thread that it happened on.</summary>
    public static void HandleLog(string logString, string stackTrace, LogLevel type)
    {
        if (type >= LogLevel.Error)
        {
            lock (mErrorTxt)
            {
                mErrorTxt.Add(logString);
                mErrorTxt.Add(stackTrace);
            }
        }
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        Sideline.Log.Written -= Hear;
        Sideline.Log.Written += Hear;
        Sideline.Log.Info("OutLog start");
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        lock (mErrorTxt)
        {
            mErrorTxt.Clear();
        }
    }

    private static void Hear(LogLevel level, string text)
    {
        if (level >= LogLevel.Error)
        {
            HandleLog(text, Environment.StackTrace, level);
        }
    }
}
