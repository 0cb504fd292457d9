using System.Runtime.InteropServices;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>What the graphics driver was told to draw and has not begun yet.</summary>
internal static unsafe class DriverQueue
{
    // Raylib has no call for this, but its library shows where it keeps the driver's own.
    private static readonly delegate* unmanaged<void>* s_flush = (delegate* unmanaged<void>*)Find("glad_glFlush");

    /// <summary>
    /// Has the driver draw while more is being prepared. One that draws on the processor would wait for the end of the
    /// picture, with all cores but one idle until then.
    /// </summary>
    public static void Start()
    {
        if (s_flush != null)
        {
            (*s_flush)();
        }
    }

    /// <summary>Where the library keeps the driver's call of a name, if it does.</summary>
    public static nint* Find(string name)
    {
        nint library = NativeLibrary.Load(Raylib.NativeLibName, typeof(Raylib).Assembly, null);
        return NativeLibrary.TryGetExport(library, name, out nint place) ? (nint*)place : null;
    }
}
