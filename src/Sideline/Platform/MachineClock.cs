using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Sideline.Platform;

/// <summary>
/// Time as it passes for everybody else. A stopwatch stands still while the machine sleeps, and would take the hours that a
/// laptop was shut for a moment between two frames.
/// </summary>
public static partial class MachineClock
{
    private const int SinceStart = 7;

    /// <summary>Seconds since some moment in the past, whatever the player sets the time to.</summary>
    public static double Seconds => OperatingSystem.IsLinux() && clock_gettime(SinceStart, out Moment now) == 0
        ? now.Seconds + (now.Nanoseconds / 1e9)
        : Stopwatch.GetElapsedTime(0).TotalSeconds;

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, out Moment now);

    private struct Moment
    {
        public nint Seconds;
        public nint Nanoseconds;
    }
}
