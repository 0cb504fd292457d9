using System.Runtime.InteropServices;

namespace Sideline;

/// <summary>
/// Has the C library return large blocks as soon as they are freed. By itself it learns from the first of them to keep
/// the next, in a heap for every thread: after half an hour of screens 300 MB lay there unused.
/// </summary>
internal static partial class NativeMemoryLimits
{
    // Numbers of the C library's options.
    private const int TrimThreshold = -1;
    private const int MappingThreshold = -3;

    /// <summary>Blocks from this size on, in bytes, never enter a heap.</summary>
    private const int LargeBlock = 1 << 20;

    /// <summary>A heap's end stays up to this size, in bytes, so that it isn't cut off and fetched again each frame.</summary>
    private const int SpareEnd = 8 << 20;

    public static void Set()
    {
        if (OperatingSystem.IsLinux())
        {
            _ = mallopt(MappingThreshold, LargeBlock);
            _ = mallopt(TrimThreshold, SpareEnd);
        }
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int option, int value);
}
