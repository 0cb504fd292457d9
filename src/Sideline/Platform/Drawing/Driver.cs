using System.Runtime.InteropServices;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>The graphics driver's own calls that Raylib lacks. Its library shows where it keeps them.</summary>
internal static unsafe class Driver
{
    private static readonly delegate* unmanaged<void>* s_flush = (delegate* unmanaged<void>*)Find("glad_glFlush");

    /// <summary>
    /// Has the driver draw while more is being prepared. One that draws on the processor would wait for the end of the
    /// picture, with all cores but one idle until then.
    /// </summary>
    public static void StartDrawing()
    {
        if (s_flush != null)
        {
            (*s_flush)();
        }
    }

    /// <summary>One of the driver's limits, by the number that OpenGL gives it; none where the library hides the call.</summary>
    public static int? LimitOf(uint number)
    {
        int limit = 0;
        var ask = (delegate* unmanaged<uint, int*, void>*)Find("glad_glGetIntegerv");
        if (ask != null)
        {
            (*ask)(number, &limit);
        }

        return limit > 0 ? limit : null;
    }

    private static nint* Find(string name)
    {
        nint library = NativeLibrary.Load(Raylib.NativeLibName, typeof(Raylib).Assembly, null);
        return NativeLibrary.TryGetExport(library, name, out nint place) ? (nint*)place : null;
    }
}
