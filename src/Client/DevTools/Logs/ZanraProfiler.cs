using System.Collections;
using System.Globalization;
using System.Text;
using Sideline;

namespace Zanra;

/// <summary>
/// Writes how long the parts of each frame take, from the jump ball on, into numbered files of 300 frames. Beside it,
/// the measures that code may take of itself.
/// </summary>
public sealed class ZanraProfiler : Component
{
    public const int SIZE_KB = 1024;
    public const int SIZE_MB = SIZE_KB * 1024;

    private const int FramesInFile = 300;

    private static ThreadSafeStopwatch s_timer = new();

    private readonly StringBuilder _frames = new();
    private int _count;

    /// <summary>Whether the matches of this game get one. Only the command line says so.</summary>
    public static bool IsWanted { get; set; }

    /// <summary>Begins to measure a stretch of code.</summary>
    public static void BeginDiagnosticsCodeTime()
    {
        s_timer = new();
        s_timer.Start();
    }

    /// <summary>How long the stretch took that has been measured.</summary>
    public static string EndDiagnosticsCodeTime()
    {
        s_timer.Stop();
        return $"Code ExcuteTime : {(long)(s_timer.ElapsedSeconds * 1000)}ms";
    }

    /// <summary>What the game's own objects take, and what they might without asking the system for more.</summary>
    public static string GetMemoryUsageText()
    {
        long allocated = GC.GetTotalMemory(forceFullCollection: false);
        long reserved = Math.Max(GC.GetGCMemoryInfo().TotalCommittedBytes, allocated);
        return $"TotalAllocatedMemory : {allocated / SIZE_MB}MB, TotalReservedMemory : {reserved / SIZE_MB}MB, "
            + $"TotalUnusedReservedMemory : {(reserved - allocated) / SIZE_MB} MB.";
    }

    public static string GetTotalAllocatedMemory() => $"{GC.GetTotalMemory(forceFullCollection: false) / SIZE_MB}MB,";

    protected override void OnStart()
    {
        Sideline.Engine.Current.Times ??= new();
        Run(StartProfiler());
    }

    protected override void OnDestroyed() => Save();

    private IEnumerator StartProfiler()
    {
        while (GameManager.Instance?.state.behaviour != GameBehaviour.ID.Jumpball)
        {
            yield return null;
        }

        _count = 0;
        while (true)
        {
            for (int frame = 0; frame < FramesInFile; frame++)
            {
                yield return Wait.EndOfFrame;
                Note(Sideline.Engine.Current);
            }

            Save();
        }
    }

    private void Note(Sideline.Engine engine)
    {
        _frames.Append(CultureInfo.InvariantCulture, $"{engine.Clock.Frame}\t{engine.Clock.Real:f3}");
        foreach (FramePart part in Enum.GetValues<FramePart>())
        {
            _frames.Append(CultureInfo.InvariantCulture, $"\t{engine.Times![part] * 1000:f2}");
        }

        _frames.Append(CultureInfo.InvariantCulture, $"\t{GC.GetTotalMemory(forceFullCollection: false) / SIZE_KB}\n");
    }

    private void Save()
    {
        if (_frames.Length > 0)
        {
            string header = $"Frame\tSecond\t{string.Join('\t', Enum.GetNames<FramePart>())}\tKilobytes\n";
            File.WriteAllText(Path.Combine(Folders.Data, $"profilerLog{_count++}"), header + _frames);
            _frames.Clear();
        }
    }
}
