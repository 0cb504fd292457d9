using Raylib_cs;

namespace Sideline.Platform;

/// <summary>Smooths edges and grades colours on the way from the canvas to the window.</summary>
internal sealed class FinishingPass
{
    private readonly ShaderProgram _program = ShaderFiles.Load("finish.vert", "finish.frag");
    private readonly Mesh _sheet = CoverScreen();

    public void Draw(Texture2D picture)
    {
        Rlgl.DisableColorBlend();
        _program.Use();
        ShaderProgram.BindTexture(picture.Id);
        _sheet.Draw();
        ShaderProgram.Release();
        Rlgl.EnableColorBlend();
    }

    private static Mesh CoverScreen()
    {
        ShapeBuilder shapes = new();
        shapes.Quad(new(-1, -1, 0), new(1, -1, 0), new(1, 1, 0), new(-1, 1, 0));
        return GpuResources.Upload(shapes.Mesh);
    }
}
