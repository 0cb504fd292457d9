using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>
/// Distant scenery of many small triangles, painted on an upright sheet that faces -z. It is painted anew when the
/// camera has moved so far that the flatness would show.
/// </summary>
internal sealed class SceneryCard : IDisposable
{
    private const float PixelsPerMetre = 110;
    private const float NoticeableMove = 0.8f;
    private const float LargeMove = 2.5f;
    private const float NearestEye = 0.1f;

    private readonly Mesh _original;
    private readonly Mesh _sheet;
    private readonly Vector3 _min;
    private readonly Vector3 _max;
    private readonly RenderTexture2D _picture;
    private Vector3 _paintedFor = new(float.MaxValue);

    /// <summary>The sheet stands at the front of what it shows.</summary>
    public SceneryCard(MeshData original)
    {
        _original = GpuResources.Upload(original);
        Vector3 min = new(float.MaxValue);
        Vector3 max = new(float.MinValue);
        foreach (Vector3 position in original.Positions)
        {
            min = Vector3.Min(min, position);
            max = Vector3.Max(max, position);
        }

        _min = min;
        _max = max with { Z = min.Z };
        _picture = Raylib.LoadRenderTexture(
            (int)((max.X - min.X) * PixelsPerMetre), (int)((max.Y - min.Y) * PixelsPerMetre));
        Raylib.SetTextureFilter(_picture.Texture, TextureFilter.Bilinear);

        // Render textures are stored upside down, hence the negative v.
        var shapes = new ShapeBuilder();
        shapes.Quad(_max with { Y = _min.Y }, _min, _min with { Y = _max.Y }, _max, v: -1);
        _sheet = GpuResources.Upload(shapes.Mesh);
    }

    /// <summary>How far back the card stands.</summary>
    internal float Depth => _min.Z;

    public void Dispose()
    {
        Raylib.UnloadMesh(_original);
        Raylib.UnloadMesh(_sheet);
        Raylib.UnloadRenderTexture(_picture);
    }

    /// <summary>
    /// 0 if the picture is fine, 1 if it should be painted soon, 2 if it must be. An eye behind the sheet cannot look
    /// through it, and keeps the last one.
    /// </summary>
    internal int Urgency(Vector3 eye)
    {
        if (eye.Z > _min.Z - NearestEye)
        {
            return 0;
        }

        float moved = Vector3.Distance(eye, _paintedFor);
        return moved > LargeMove ? 2 : moved > NoticeableMove ? 1 : 0;
    }

    internal void Paint(ShaderProgram program, Vector3 eye)
    {
        _paintedFor = eye;
        Raylib.BeginTextureMode(_picture);
        Raylib.ClearBackground(Raylib_cs.Color.Blank);
        Rlgl.EnableDepthTest();
        Rlgl.DisableColorBlend();
        program.Use(LookThroughSheet(eye), eye);
        _original.Draw();
        ShaderProgram.Release();
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthTest();
        Raylib.EndTextureMode();
    }

    internal void Draw()
    {
        ShaderProgram.BindTexture(_picture.Texture.Id);
        _sheet.Draw();
    }

    /// <summary>The view in which the sheet fills the picture exactly.</summary>
    private Matrix4x4 LookThroughSheet(Vector3 eye)
    {
        float distance = _min.Z - eye.Z;
        float near = distance * 0.5f;
        float scale = near / distance;
        var view = Matrix4x4.CreateLookAt(eye, eye + Vector3.UnitZ, Vector3.UnitY);
        var projection = Matrix4x4.CreatePerspectiveOffCenter(
            (eye.X - _max.X) * scale,
            (eye.X - _min.X) * scale,
            (_min.Y - eye.Y) * scale,
            (_max.Y - eye.Y) * scale,
            near,
            distance * 2);
        return Matrix4x4.Transpose(view * projection); // raylib multiplies column vectors
    }
}
