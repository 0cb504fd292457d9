using Raylib_cs;

namespace Sideline.Platform;

/// <summary>
/// The size in pixels of a picture that fills the window. On the largest displays such pictures would take gigabytes, so
/// they are smaller there, and stretched.
/// </summary>
internal readonly record struct WindowPicture(int Width, int Height, float Stretch)
{
    // As many as a display has on which everything is drawn as it is shown.
    private const int MostLines = 2160;

    private const uint LargestTexture = 0x0D33;
    private const int UsualLongestSide = 8192;

    /// <summary>The longest side that the driver takes. Several displays together can be wider.</summary>
    public static int LongestSide { get; } = Driver.LimitOf(LargestTexture) ?? UsualLongestSide;

    /// <summary>The size for the window as it is now.</summary>
    public static WindowPicture Fit(int? mostLines = null)
    {
        float width = Math.Max(1, Raylib.GetRenderWidth());
        float height = Math.Max(1, Raylib.GetRenderHeight());
        float stretch = MathF.Max(1, MathF.Min(height, width / Screen.LeastAspect) / MostLines);
        stretch = MathF.Max(stretch, height / (mostLines ?? height));
        stretch = MathF.Max(stretch, MathF.Max(width, height) / LongestSide);
        return new((int)(width / stretch), (int)(height / stretch), stretch);
    }

    /// <summary>A picture of this size to draw flat things on.</summary>
    public RenderTexture2D CreateSheet()
    {
        RenderTexture2D sheet = GpuResources.CreateSheet(Width, Height);
        Raylib.SetTextureFilter(sheet.Texture, Stretch > 1 ? TextureFilter.Bilinear : TextureFilter.Point);
        return sheet;
    }
}
