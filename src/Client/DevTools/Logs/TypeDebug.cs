using System.Globalization;
using System.Text;
using Sideline;
using Zanra;

/// <summary>
/// A log for developers, sorted by what the lines are about. It writes only its own file, and only what the developer's
/// settings let through; see <see cref="TypeDebugManager"/>.
/// </summary>
public static class TypeDebug
{
    private const string FileName = "TypeDebugLog.txt";

    /// <summary>What is let through.</summary>
    public static LogType lType = LogType.None;

    private static readonly long s_ts = Sideline.Calendar.Now.ToFileTime();
    private static TextWriter? s_logw;
    private static long s_logid;
    private static bool s_hasBegun;
    private static bool s_isBroken;

    /// <summary>What a line is about. All of them are bits, the first too.</summary>
    [Flags]
    public enum LogType
    {
        None = 1,
        All = 2,
        Exception = 4,
        PacketReceive = 8,
        PacketSend = 16,
        Skill = 32,
        Bundle = 64,
        Sound = 128,
        Animation = 256,
        FSM = 512,
        Input = 1024,
        Camera = 2048,
        Probability = 4096,
        Block = 8192,
    }

    private static bool IsOn => Define.IN_TYPE_DEBUG && Define.OUT_TYPE_DEBUG;

    public static void log(LogType type, params ReadOnlySpan<object?> a) => Write("log", type, a);

    public static void log(LogType type, byte[] a) => Write("log", type, a);

    public static void dbg(LogType type, params ReadOnlySpan<object?> a) => Write("dbg", type, a);

    public static void dbg(LogType type, byte[] a) => Write("dbg", type, a);

    public static void wrn(LogType type, params ReadOnlySpan<object?> a) => Write("wrn", type, a);

    public static void wrn(LogType type, byte[] a) => Write("wrn", type, a);

    /// <summary>Writes a line with its values in the places {0}, {1} and so on.</summary>
    public static void dbgFormat(LogType type, string format, params ReadOnlySpan<object?> args)
    {
        if (Passes(type))
        {
            Writeln(Tolog("dbgFormat", type, string.Format(CultureInfo.InvariantCulture, format, args)));
        }
    }

    public static void err(LogType type, params ReadOnlySpan<object?> a)
    {
        if (PassesAsError(type))
        {
            Writeln(Tolog("err", type, Tostring(a)));
        }
    }

    public static void err(LogType type, byte[] a)
    {
        if (PassesAsError(type))
        {
            Writeln(Tolog("err", type, Tostring(a)));
        }
    }

    /// <summary>The next line of the log.</summary>
    /// <param name="c">How serious it is.</param>
    /// <param name="type">What it is about.</param>
    /// <param name="s">What it says.</param>
    public static string Tolog(string c, LogType type, string s)
    {
        DateTime now = Sideline.Calendar.Now;
        string stamp = string.Create(
            CultureInfo.InvariantCulture,
            $"Num:{++s_logid} t:{now.Hour} m:{now.Minute} s:{now.Second}.{now.Millisecond}");
        return $"[{stamp}][LogType:{c}({type})][ {s} ]";
    }

    public static string Tostring(ReadOnlySpan<object?> a)
    {
        StringBuilder text = new();
        foreach (object? value in a)
        {
            text.Append(CultureInfo.InvariantCulture, $"{value ?? "<null>"}");
        }

        return text.ToString();
    }

    public static string Tostring(byte[] a) => string.Concat(a.Select(value => $" {value:X2}"));

    /// <summary>
    /// Writes a line to the disk before it returns. If that fails, it is said once, and nothing more is written.
    /// </summary>
    public static void Writeln(string s)
    {
        if (s_isBroken)
        {
            return;
        }

        try
        {
            s_logw ??= new StreamWriter(Path.Combine(Folders.Cache, FileName), append: s_hasBegun) { AutoFlush = true };
            s_hasBegun = true;
            s_logw.WriteLine(s);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            s_isBroken = true;
            Log.Warning($"The typed log cannot be written: {error.Message}");
        }
    }

    /// <summary>Closes the file. A later line goes on with it.</summary>
    public static void Close()
    {
        s_logw?.Dispose();
        s_logw = null;
    }

    /// <summary>Seconds since the log was first used.</summary>
    public static double Sec() => (Sideline.Calendar.Now.ToFileTime() - s_ts) * 1e-7f;

    private static bool Passes(LogType type)
        => IsOn && lType != LogType.None && (lType is LogType.All or LogType.Exception || lType.HasFlag(type));

    private static bool PassesAsError(LogType type)
        => IsOn && (lType == LogType.All || type.HasFlag(LogType.Exception) || lType.HasFlag(type));

    private static void Write(string c, LogType type, ReadOnlySpan<object?> a)
    {
        if (Passes(type))
        {
            Writeln(Tolog(c, type, Tostring(a)));
        }
    }

    private static void Write(string c, LogType type, byte[] a)
    {
        if (Passes(type))
        {
            Writeln(Tolog(c, type, Tostring(a)));
        }
    }
}
