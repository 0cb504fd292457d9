using System.Diagnostics;

namespace Sideline;

/// <summary>How long the parts of the last frame took.</summary>
public sealed class FrameTimes
{
    private readonly double[] _seconds = new double[Enum.GetValues<FramePart>().Length];
    private long _noted = Stopwatch.GetTimestamp();

    /// <summary>The seconds of a part.</summary>
    public double this[FramePart part] => _seconds[(int)part];

    /// <summary>Says that a part is over, which began where the last one ended.</summary>
    internal void End(FramePart part)
    {
        long now = Stopwatch.GetTimestamp();
        _seconds[(int)part] = Stopwatch.GetElapsedTime(_noted, now).TotalSeconds;
        _noted = now;
    }
}
