using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>
/// A distant crowd, painted on an upright sheet that faces -z. It is painted anew when the camera has moved so far that
/// the flatness would show, and now and then because people never sit quite still. The sheet is then cut to what the
/// camera sees of them: seen from beyond one end, who sits farther back appears beyond the other's edge.
/// </summary>
internal sealed class SceneryCard : IDisposable
{
    private const float PixelsPerMetre = 110;
    private const float NoticeableMove = 0.8f;
    private const float LargeMove = 2.5f;
    private const float NearestEye = 0.1f;

    // Seconds for which a picture of people who sit or cheer can be looked at.
    private const double OldestAtRest = 0.2;
    private const double OldestInMotion = 0.06;

    private readonly Scenery _scenery;
    private readonly Mesh _original;
    private readonly Mesh _sheet;
    private readonly Vector3 _min;
    private readonly Vector3 _max;
    private readonly RenderTexture2D _picture;
    private Vector3 _paintedFor = new(float.MaxValue);

    /// <summary>The sheet stands at the front of what it shows.</summary>
    public SceneryCard(Scenery scenery, MeshData original)
    {
        _scenery = scenery;
        _original = GpuResources.Upload(original);
        Vector3 min = new(float.MaxValue);
        Vector3 max = new(float.MinValue);
        for (int i = 0; i < original.Positions.Count; i++)
        {
            Vector3 resting = original.Positions[i];
            Vector3 cheering = resting + new Vector3(original.TexCoords[i], original.Masks[i].X);
            min = Vector3.Min(min, Vector3.Min(resting, cheering));
            max = Vector3.Max(max, Vector3.Max(resting, cheering));
        }

        (_min, _max) = (min, max);
        _picture = Raylib.LoadRenderTexture(
            (int)((max.X - min.X) * PixelsPerMetre), (int)((max.Y - min.Y) * PixelsPerMetre));
        Raylib.SetTextureFilter(_picture.Texture, TextureFilter.Bilinear);

        // Render textures are stored upside down, hence the negative v.
        var shapes = new ShapeBuilder();
        shapes.Quad(max with { Y = min.Y }, min, min with { Y = max.Y }, max, v: -1);
        _sheet = GpuResources.Upload(shapes.Mesh);
    }

    /// <summary>How far back the card stands.</summary>
    internal float Depth => _min.Z;

    /// <summary>The time of the game that the picture shows.</summary>
    internal double PaintedAt { get; private set; } = double.NegativeInfinity;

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
        double oldest = _scenery.Excitement > 0 ? OldestInMotion : OldestAtRest;
        return moved > LargeMove ? 2 : moved > NoticeableMove || Time.Now - PaintedAt > oldest ? 1 : 0;
    }

    internal void Paint(ShaderProgram program, Vector3 eye)
    {
        (_paintedFor, PaintedAt) = (eye, Time.Now);
        Raylib.BeginTextureMode(_picture);
        Raylib.ClearBackground(Raylib_cs.Color.Blank);
        Rlgl.EnableDepthTest();
        Rlgl.DisableColorBlend();
        program.Use(LookThrough(CutSheet(eye), eye), eye);
        program.SetCrowd((float)(Time.Now % 1000), _scenery.Excitement);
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

    /// <summary>Answers its lowest and its highest corner. What lies behind the sheet appears nearer to the eye on it.</summary>
    private unsafe (Vector3 Low, Vector3 High) CutSheet(Vector3 eye)
    {
        float shift = (_max.Z - _min.Z) / (_max.Z - eye.Z);
        Vector3 low = Vector3.Min(_min, Vector3.Lerp(_min, eye, shift)) with { Z = _min.Z };
        Vector3 high = Vector3.Max(_max, Vector3.Lerp(_max, eye, shift)) with { Z = _min.Z };
        Vector3* corners = stackalloc[] { high with { Y = low.Y }, low, low with { Y = high.Y }, high };
        Raylib.UpdateMeshBuffer(_sheet, 0, corners, 4 * sizeof(Vector3), 0);
        return (low, high);
    }

    /// <summary>The view in which the sheet fills the picture exactly.</summary>
    private Matrix4x4 LookThrough((Vector3 Low, Vector3 High) sheet, Vector3 eye)
    {
        float distance = _min.Z - eye.Z;
        float near = distance * 0.5f;
        float scale = near / distance;
        var view = Matrix4x4.CreateLookAt(eye, eye + Vector3.UnitZ, Vector3.UnitY);
        var projection = Matrix4x4.CreatePerspectiveOffCenter(
            (eye.X - sheet.High.X) * scale,
            (eye.X - sheet.Low.X) * scale,
            (sheet.Low.Y - eye.Y) * scale,
            (sheet.High.Y - eye.Y) * scale,
            near,
            _max.Z - eye.Z + near);
        return Matrix4x4.Transpose(view * projection); // raylib multiplies column vectors
    }
}
