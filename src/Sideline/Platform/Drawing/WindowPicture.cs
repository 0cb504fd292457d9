using System.Runtime.InteropServices;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>
/// How large pictures of the whole window become. Those of the largest displays would take gigabytes, so a larger window
/// stretches them.
/// </summary>
internal static unsafe class WindowPicture
{
    // As many as a display has on which everything is drawn as it is shown.
    private const int MostLines = 2160;

    private const int LargestTexture = 0x0D33;

    /// <summary>The longest side of a picture that the driver takes, in pixels. Several displays together can be wider.</summary>
    public static int LongestSide { get; } = AskDriver(LargestTexture);

    /// <summary>The size for the window as it is now, in pixels.</summary>
    public static (int Width, int Height) Size(int? mostLines = null)
    {
        float width = Math.Max(1, Raylib.GetRenderWidth());
        float height = Math.Max(1, Raylib.GetRenderHeight());
        float part = MathF.Min(
            MostLines / MathF.Min(height, width / Screen.LeastAspect),
            MathF.Min(LongestSide / MathF.Max(width, height), (mostLines ?? height) / height));
        return part >= 1 ? ((int)width, (int)height) : (Math.Max(1, (int)(width * part)), Math.Max(1, (int)(height * part)));
    }

    private static int AskDriver(uint limit)
    {
        int answer = 0;
        (*(delegate* unmanaged<uint, int*, void>*)DriverQueue.Find("glad_glGetIntegerv"))(limit, &answer);
        return answer;
    }
}
