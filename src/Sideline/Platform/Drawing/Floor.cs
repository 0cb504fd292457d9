using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>The part of the floor that a figure's shadow may touch.</summary>
internal readonly record struct FloorArea(Vector2 Min, Vector2 Max);

/// <summary>
/// A painted square floor. The shadows of fixed things are stored in its picture once; only the patches that moving
/// shadows touch look into the live shadow map.
/// </summary>
internal sealed class Floor : IDisposable
{
    private readonly Vector2 _min;
    private readonly float _extent;
    private readonly RenderTexture2D _litPaint;
    private readonly Mesh _sheet;

    public Floor(Picture paint, Vector2 min, float extent)
    {
        _min = min;
        _extent = extent;
        _litPaint = GpuResources.DrawOn(GpuResources.Upload(paint));
        var shapes = new ShapeBuilder();
        shapes.Quad(new(0, 0, 1), new(1, 0, 1), new(1, 0, 0), new(0, 0, 0));
        _sheet = GpuResources.Upload(shapes.Mesh);
    }

    public void Dispose()
    {
        Raylib.UnloadRenderTexture(_litPaint);
        Raylib.UnloadMesh(_sheet);
    }

    /// <summary>Call with a shadow map that holds only what never moves.</summary>
    internal void StoreLight(ShaderProgram program)
    {
        // Straight from above, so that x and z become the columns and rows of the picture.
        var fromAbove = new Matrix4x4(
            2 / _extent, 0, 0, 0,
            0, 0, 1, 0,
            0, 2 / _extent, 0, 0,
            -1 - 2 * _min.X / _extent, -1 - 2 * _min.Y / _extent, 0, 1);
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        Rlgl.ColorMask(false, false, false, true);
        RenderTexture2D target = _litPaint;
        for (int copy = 0; copy < _litPaint.Texture.Mipmaps; copy++)
        {
            GpuResources.ChooseCopy(target, copy);
            Raylib.BeginTextureMode(target);
            program.Use(Matrix4x4.Transpose(fromAbove), default);
            DrawArea(program, new FloorArea(_min, _min + new Vector2(_extent)), height: 0);
            ShaderProgram.Release();
            Raylib.EndTextureMode();
            target.Texture.Width = Math.Max(1, target.Texture.Width / 2);
            target.Texture.Height = Math.Max(1, target.Texture.Height / 2);
        }

        Rlgl.ColorMask(true, true, true, true);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
    }

    /// <summary>Patches come first and lie a little higher, so that the rest of the floor is not drawn there.</summary>
    internal void DrawPatch(ShaderProgram program, FloorArea area)
    {
        const float Above = 0.001f;
        ShaderProgram.BindTexture(_litPaint.Texture.Id);
        DrawArea(program, area, Above);
    }

    internal void Draw(ShaderProgram program)
    {
        ShaderProgram.BindTexture(_litPaint.Texture.Id);
        DrawArea(program, new FloorArea(_min, _min + new Vector2(_extent)), height: 0);
    }

    private void DrawArea(ShaderProgram program, FloorArea area, float height)
    {
        program.SetFloor(area, height, new Vector3(_min, _extent));
        _sheet.Draw();
    }
}
