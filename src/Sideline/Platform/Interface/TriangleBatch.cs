using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>
/// Collects triangles in pixels and sends them to the screen in one draw call. Premultiplied alpha lets covering paint
/// and added light share that call.
/// </summary>
internal sealed unsafe class TriangleBatch
{
    private const string VertexShader = """
        #version 330
        in vec2 vertexPosition; in vec2 vertexTexCoord; in vec4 vertexColor;
        uniform vec2 halfSize; out vec2 uv; out vec4 colour;
        void main() { uv = vertexTexCoord; colour = vertexColor; gl_Position = vec4(vertexPosition.x / halfSize.x - 1.0, 1.0 - vertexPosition.y / halfSize.y, 0.0, 1.0); }
        """;

    private const string PixelShader = """
        #version 330
        in vec2 uv; in vec4 colour; out vec4 result; uniform sampler2D texture0;
        void main() { result = texture(texture0, uv) * colour; }
        """;

    private const int Capacity = 120_000;
    private readonly Vertex[] _vertices = new Vertex[Capacity];
    private readonly Shader _shader;
    private readonly int _halfSizeLocation;
    private readonly uint _vertexArray, _vertexBuffer;
    private Vector2 _screen;

    public TriangleBatch()
    {
        _shader = Raylib.LoadShaderFromMemory(VertexShader, PixelShader);
        _halfSizeLocation = Raylib.GetShaderLocation(_shader, "halfSize");
        _vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_vertexArray);
        _vertexBuffer = Rlgl.LoadVertexBuffer(null, Capacity * sizeof(Vertex), true);
        SetAttribute("vertexPosition", 2, 0x1406, false, 0);
        SetAttribute("vertexTexCoord", 2, 0x1406, false, 8);
        SetAttribute("vertexColor", 4, 0x1401, true, 16);
        Rlgl.DisableVertexArray();
    }

    /// <summary>How many corners wait to be sent.</summary>
    public int Count { get; private set; }

    public void Begin(int pixelWidth, int pixelHeight) => (_screen, Count) = (new Vector2(pixelWidth, pixelHeight), 0);

    /// <summary>Adds a corner; what no longer fits is left out.</summary>
    public void Add(Vertex vertex)
    {
        if (Count < Capacity)
        {
            _vertices[Count++] = vertex;
        }
    }

    /// <summary>Adds a copy of triangles that were made before, and answers it for changes.</summary>
    public Span<Vertex> Add(Vertex[] made)
    {
        Span<Vertex> copy = _vertices.AsSpan(Count, Math.Min(made.Length, Capacity - Count));
        made.AsSpan(0, copy.Length).CopyTo(copy);
        Count += copy.Length;
        return copy;
    }

    /// <summary>Takes back what was added since there were so many corners.</summary>
    public Vertex[] TakeFrom(int start)
    {
        Vertex[] made = _vertices.AsSpan(start, Count - start).ToArray();
        Count = start;
        return made;
    }

    public void Send(uint textureId)
    {
        if (Count == 0)
        {
            return;
        }

        Rlgl.DrawRenderBatchActive();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableShader(_shader.Id);
        Vector2 half = _screen / 2;
        Rlgl.SetUniform(_halfSizeLocation, &half, (int)ShaderUniformDataType.Vec2, 1);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(textureId);
        Rlgl.EnableVertexArray(_vertexArray);
        fixed (Vertex* data = _vertices)
        {
            Rlgl.UpdateVertexBuffer(_vertexBuffer, data, Count * sizeof(Vertex), 0);
        }

        Rlgl.DrawVertexArray(0, Count);
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
        Count = 0;
    }

    private void SetAttribute(string name, int parts, int glType, bool normalized, int offset)
    {
        uint location = (uint)Raylib.GetShaderLocationAttrib(_shader, name);
        Rlgl.SetVertexAttribute(location, parts, glType, normalized, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(location);
    }

    /// <summary>A corner of a triangle, with its place in the texture.</summary>
    [StructLayout(LayoutKind.Sequential)]
    public struct Vertex
    {
        public Vector2 Position, Uv;
        public uint Colour;
    }
}
