using System.Numerics;

namespace Sideline;

/// <summary>The window's inner size in pixels; without a window, the size that one would have.</summary>
public static class Screen
{
    /// <summary>Width by height of the narrowest picture that interface and cameras are laid out for.</summary>
    public const float LeastAspect = 16 / 9f;

    /// <summary>Width and height.</summary>
    public static Vector2 Size => Engine.Current.ScreenSize;

    /// <summary>Width in pixels.</summary>
    public static float Width => Size.X;

    /// <summary>Height in pixels.</summary>
    public static float Height => Size.Y;

    /// <summary>How many times higher a narrower picture is than one of that shape; 1 for all others.</summary>
    public static float Narrowness => MathF.Max(1, Height * LeastAspect / Width);
}
