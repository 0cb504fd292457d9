using Raylib_cs;

namespace Sideline.Platform;

/// <summary>Smooths edges and grades colours on the way from the canvas to the window.</summary>
internal sealed class FinishingPass
{
    private readonly ShaderProgram _program = ShaderFiles.Load("finish.vert", "finish.frag");
    private readonly Mesh _sheet = CoverScreen();

    // Few cameras ever blur, so nobody waits for this shader at the start.
    private ShaderProgram? _blurring;

    public void Draw(Texture2D picture, RadialBlur? blur)
    {
        Rlgl.DisableColorBlend();
        if (blur is { } smear)
        {
            _blurring ??= ShaderFiles.Load("finish.vert", "finish.frag", "#define BLUR");
            _blurring.UseForBlur(smear);
        }
        else
        {
            _program.Use();
        }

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
