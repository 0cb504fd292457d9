using System.Numerics;

namespace Sideline;

/// <summary>The window's inner size in pixels; without a window, the size that one would have.</summary>
public static class Screen
{
    /// <summary>Width and height.</summary>
    public static Vector2 Size => Engine.Current.ScreenSize;

    /// <summary>Width in pixels.</summary>
    public static float Width => Size.X;

    /// <summary>Height in pixels.</summary>
    public static float Height => Size.Y;
}
