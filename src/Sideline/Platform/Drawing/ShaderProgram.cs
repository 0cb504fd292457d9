using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>A shader whose inputs are looked up once; setting one it does not have does nothing.</summary>
internal sealed unsafe class ShaderProgram
{
    private const int ShadowMapSlot = 10;

    private readonly Shader _shader;
    private readonly int _viewProjection;
    private readonly int _eye;
    private readonly int _palette;
    private readonly int _sleeve;
    private readonly int _tint;
    private readonly int _grey;
    private readonly int _edge;
    private readonly int _shift;
    private readonly int _area;
    private readonly int _height;
    private readonly int _wholeFloor;
    private readonly int _time;
    private readonly int _excitement;

    public ShaderProgram(Shader shader)
    {
        _shader = shader;
        _viewProjection = Find("mvp");
        _eye = Find("viewPos");
        _palette = Find("palette");
        _sleeve = Find("sleeve");
        _tint = Find("tint");
        _grey = Find("grey");
        _edge = Find("edge");
        _shift = Find("shift");
        _area = Find("area");
        _height = Find("height");
        _wholeFloor = Find("wholeFloor");
        _time = Find("time");
        _excitement = Find("excitement");

        Rlgl.EnableShader(_shader.Id);
        int slot = ShadowMapSlot;
        Rlgl.SetUniform(Find("shadowMap"), &slot, (int)ShaderUniformDataType.Int, 1);
    }

    public static void BindTexture(uint texture) => Bind(0, texture);

    public static void BindShadowMap(uint texture) => Bind(ShadowMapSlot, texture);

    /// <summary>Raylib expects to find nothing bound when it draws something itself.</summary>
    public static void Release()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableTexture();
    }

    /// <summary>Sets what stays the same as long as the place does.</summary>
    public void SetMood(Mood mood, Lamp lamp)
    {
        Use();
        Rlgl.SetUniformMatrix(Find("lightVP"), lamp.Matrix);
        Set(Find("lightDir"), lamp.Direction);
        Set(Find("rimColor"), mood.Rim);
        Set(Find("lightTone"), mood.Light);
        Set(Find("shadeTone"), mood.Shade);
    }

    /// <summary>Makes this the shader of the draws that follow.</summary>
    public void Use() => Rlgl.EnableShader(_shader.Id);

    /// <summary>The canvas is a mirror image of what is seen.</summary>
    public void UseForBlur(RadialBlur blur)
    {
        Use();
        Set(Find("blurCentre"), new Vector3(1 - blur.Centre.X, blur.Centre.Y, 0));
        Set(Find("blur"), new Vector3(blur.Strength, blur.Reach, Math.Clamp(blur.Steps, 1, 32)));
    }

    public void Use(in Matrix4x4 viewProjection, Vector3 eye)
    {
        Use();
        Rlgl.SetUniformMatrix(_viewProjection, viewProjection);
        Set(_eye, eye);
    }

    public void SetLook(FigureLook look, Color tint, float grey = 0)
    {
        fixed (Vector3* colours = look.Palette)
        {
            Rlgl.SetUniform(_palette, colours, (int)ShaderUniformDataType.Vec3, FigureLook.PaletteSize);
        }

        Vector2 covered = look.Sleeve;
        Rlgl.SetUniform(_sleeve, &covered, (int)ShaderUniformDataType.Vec2, 1);
        Rlgl.SetUniform(_grey, &grey, (int)ShaderUniformDataType.Float, 1);
        Set(_tint, tint);
    }

    public void SetGhost(Color within, Color edge, Vector3 shift)
    {
        Set(_tint, within);
        Set(_edge, edge);
        Set(_shift, shift);
    }

    public void SetFloor(FloorArea area, float height, Vector3 wholeFloor)
    {
        Rlgl.SetUniform(_area, &area, (int)ShaderUniformDataType.Vec4, 1);
        Rlgl.SetUniform(_height, &height, (int)ShaderUniformDataType.Float, 1);
        Set(_wholeFloor, wholeFloor);
    }

    public void SetCrowd(float time, float excitement)
    {
        Rlgl.SetUniform(_time, &time, (int)ShaderUniformDataType.Float, 1);
        Rlgl.SetUniform(_excitement, &excitement, (int)ShaderUniformDataType.Float, 1);
    }

    private static void Bind(int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Rlgl.ActiveTextureSlot(0);
    }

    private static void Set(int location, Vector3 value) =>
        Rlgl.SetUniform(location, &value, (int)ShaderUniformDataType.Vec3, 1);

    private static void Set(int location, Color color)
    {
        Vector4 value = new(color.Red, color.Green, color.Blue, color.Alpha);
        Rlgl.SetUniform(location, &value, (int)ShaderUniformDataType.Vec4, 1);
    }

    private int Find(string name) => Raylib.GetShaderLocation(_shader, name);
}
