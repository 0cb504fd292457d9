using Raylib_cs;

namespace Sideline.Platform;

/// <summary>What the graphics card holds for one <see cref="FigureView"/>: its bodies, and its last picture.</summary>
internal sealed class FigurePicture(int width, int height) : IDisposable
{
    public RenderTexture2D Target { get; } = Smooth(Raylib.LoadRenderTexture(width, height));

    public Cast Cast { get; } = new();

    /// <summary>The view's count of changes when it was drawn.</summary>
    public int Changes { get; set; } = -1;

    public bool Fits(int pixelWidth, int pixelHeight) => (width, height) == (pixelWidth, pixelHeight);

    public void Dispose()
    {
        Cast.Clear();
        Raylib.UnloadRenderTexture(Target);
    }

    private static RenderTexture2D Smooth(RenderTexture2D target)
    {
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);

        // Or legs that are cut off below show as a line above the head.
        Raylib.SetTextureWrap(target.Texture, TextureWrap.Clamp);
        return target;
    }
}
