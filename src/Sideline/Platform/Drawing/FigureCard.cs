using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>The kept picture of a distant figure, on a sheet that faces the eye.</summary>
internal sealed class FigureCard : IDisposable
{
    // Metres: room for somebody who leaps with raised arms, or spreads them.
    private const float Width = 2.2f;
    private const float Height = 3;
    private const float MiddleHeight = 1.3f;
    private const float Pixel = 0.008f;

    public FigureCard(Figure figure)
    {
        Figure = figure;
        Picture = Raylib.LoadRenderTexture((int)(Width / Pixel), (int)(Height / Pixel));
        Raylib.SetTextureFilter(Picture.Texture, TextureFilter.Bilinear);
    }

    public Figure Figure { get; }

    public RenderTexture2D Picture { get; }

    /// <summary>The time of the game that the picture shows.</summary>
    public double PaintedAt { get; set; } = double.NegativeInfinity;

    private Vector3 Middle => Figure.Matrix.Translation + (Vector3.UnitY * MiddleHeight);

    /// <summary>Whether a figure is shown so: it allows it, and the picture is no coarser than the screen.</summary>
    public static bool Suits(Figure figure, Viewpoint view)
        => figure.IsBystander && view.PixelAt(figure.Transform.Position) >= Pixel;

    /// <summary>The sheet of all cards. Render textures are stored upside down, hence the negative v.</summary>
    public static Mesh MakeSheet()
    {
        const float X = Width / 2;
        const float Y = Height / 2;
        ShapeBuilder shapes = new();
        shapes.Quad(new(-X, -Y, 0), new(X, -Y, 0), new(X, Y, 0), new(-X, Y, 0), v: -1);
        return GpuResources.Upload(shapes.Mesh);
    }

    /// <summary>The view in which the sheet fills the picture exactly, in raylib's order.</summary>
    public Matrix4x4 LookThroughSheet(Vector3 eye)
    {
        float distance = Vector3.Distance(eye, Middle);
        return Matrix4x4.Transpose(Matrix4x4.CreateLookAt(eye, Middle, Vector3.UnitY)
            * Matrix4x4.CreatePerspective(Width / 2, Height / 2, distance / 2, distance * 2));
    }

    /// <summary>From the sheet to the world, in raylib's order.</summary>
    public Matrix4x4 PlaceOfSheet(Vector3 eye)
        => Matrix4x4.Transpose(Matrix4x4.CreateWorld(Middle, Middle - eye, Vector3.UnitY));

    public void Dispose() => Raylib.UnloadRenderTexture(Picture);
}
