using System.Runtime.InteropServices;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>What the graphics driver was told to draw and has not begun yet.</summary>
internal static unsafe class DriverQueue
{
    private const int RendererName = 0x1F01;
    private const int AllCommands = 0x9117;

    // Raylib has no calls for these, but its library shows where it keeps the driver's own.
    private static readonly delegate* unmanaged<void>* s_flush = (delegate* unmanaged<void>*)Find("glFlush");
    private static readonly delegate* unmanaged<int, byte*>* s_read = (delegate* unmanaged<int, byte*>*)Find("glGetString");
    private static readonly delegate* unmanaged<int, uint, nint>* s_fence
        = (delegate* unmanaged<int, uint, nint>*)Find("glFenceSync");
    private static readonly delegate* unmanaged<nint, void>* s_forget = (delegate* unmanaged<nint, void>*)Find("glDeleteSync");
    private static readonly delegate* unmanaged<int, uint, void>* s_bind
        = (delegate* unmanaged<int, uint, void>*)Find("glBindFramebuffer");

    /// <summary>The ends of the last pictures, of which there are some in each frame.</summary>
    private static readonly nint[] s_ends = new nint[512];

    private static delegate* unmanaged<int, uint, void> s_ownBind;
    private static int s_next;

    /// <summary>
    /// Has the driver draw while more is being prepared. One that draws on the processor would wait for the end of the
    /// picture, with all cores but one idle until then.
    /// </summary>
    public static void Start()
    {
        if (s_flush != null)
        {
            (*s_flush)();
            KeepEnd();
        }
    }

    /// <summary>
    /// A driver that draws on the processor may free a finished picture's lock while the thread that has drawn it is still
    /// letting go of it. On a busy machine that wrote into somebody else's memory, and ended the game. Whoever holds the
    /// picture's end keeps the lock: from now on we do, for a second or so.
    /// </summary>
    public static void KeepEnds()
    {
        // Another window has a driver's memory of its own.
        Array.Clear(s_ends);
        s_ownBind = null;
        if (s_flush != null && s_read != null && s_fence != null && s_forget != null && s_bind != null
            && Marshal.PtrToStringUTF8((nint)(*s_read)(RendererName))?.Contains("llvmpipe") == true)
        {
            s_ownBind = *s_bind;
            *s_bind = &EndAndBind;
        }
    }

    private static void KeepEnd()
    {
        if (s_ownBind != null)
        {
            s_next = (s_next + 1) % s_ends.Length;
            ref nint oldest = ref s_ends[s_next];
            if (oldest != 0)
            {
                (*s_forget)(oldest);
            }

            oldest = (*s_fence)(AllCommands, 0);
        }
    }

    /// <summary>A picture ends where another begins.</summary>
    [UnmanagedCallersOnly]
    private static void EndAndBind(int target, uint picture)
    {
        Start();
        s_ownBind(target, picture);
    }

    private static void* Find(string name)
    {
        nint library = NativeLibrary.Load(Raylib.NativeLibName, typeof(Raylib).Assembly, null);
        return NativeLibrary.TryGetExport(library, "glad_" + name, out nint place) ? (void*)place : null;
    }
}
