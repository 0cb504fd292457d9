using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>The triangles of one moving thing, bent and sorted anew every frame.</summary>
internal sealed unsafe class FigureMesh : IDisposable
{
    private readonly Skinner _skinner;
    private readonly FacingSplit _facing;
    private readonly ContourLines _contour;
    private readonly Matrix4x4[] _placedBones;
    private readonly uint _surface = Rlgl.LoadVertexArray();
    private readonly uint _outline = Rlgl.LoadVertexArray();
    private readonly List<uint> _buffers = [];
    private readonly uint _positions;
    private readonly uint _normals;
    private readonly uint _indices;
    private readonly uint _lines;

    public FigureMesh(MeshData mesh, int boneCount)
    {
        _skinner = new Skinner(mesh);
        _facing = new FacingSplit(mesh);
        _contour = new ContourLines(mesh);
        _placedBones = new Matrix4x4[boneCount];

        Rlgl.EnableVertexArray(_surface);
        _positions = Load<Vector3>(_skinner.Positions, mayChange: true);
        AddInput(VertexSlot.Position, floats: 3);
        _normals = Load<Vector3>(_skinner.Normals, mayChange: true);
        AddInput(VertexSlot.Normal, floats: 3);
        Load<Vector2>(CollectionsMarshal.AsSpan(mesh.TexCoords));
        AddInput(VertexSlot.TexCoord, floats: 2);
        Load<Vector2>(CollectionsMarshal.AsSpan(mesh.Masks));
        AddInput(VertexSlot.Mask, floats: 2);
        Load<Rgba>(CollectionsMarshal.AsSpan(mesh.Colors));
        AddColor(stride: 0, offset: 0);
        _indices = Keep(Rlgl.LoadVertexBufferElement(null, FacingSplit.MaxIndices(mesh) * sizeof(ushort), true));

        Rlgl.EnableVertexArray(_outline);
        int lineSize = ContourLines.VerticesPerLine * sizeof(ContourLines.Vertex);
        _lines = Keep(Rlgl.LoadVertexBuffer(null, ContourLines.MaxLines(mesh) * lineSize, true));
        AddInput(VertexSlot.Position, floats: 3, stride: sizeof(ContourLines.Vertex));
        AddColor(stride: sizeof(ContourLines.Vertex), offset: sizeof(Vector3));
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        foreach (uint buffer in _buffers)
        {
            Rlgl.UnloadVertexBuffer(buffer);
        }

        Rlgl.UnloadVertexArray(_surface);
        Rlgl.UnloadVertexArray(_outline);
    }

    internal IndexRange[] Seen => _facing.Seen;
    internal IndexRange AllSeen => _facing.AllSeen;
    internal IndexRange Lit => _facing.Lit;

    /// <summary>Where the shadow falls on a floor at height 0.</summary>
    internal FloorArea Shadow { get; private set; }

    /// <summary>The expensive half, which needs no graphics driver and so may run on any thread.</summary>
    public void Prepare(ReadOnlySpan<Matrix4x4> bones, in Matrix4x4 place, Viewpoint view, Lamp lamp)
    {
        for (int i = 0; i < _placedBones.Length; i++)
        {
            _placedBones[i] = bones[i] * place;
        }
        _skinner.Deform(_placedBones);
        _facing.Update(_skinner.Positions, view.Eye, lamp.Direction);
        _contour.Update(_facing.IsSeen, _skinner.Positions, _skinner.Normals, view);
        Shadow = FindShadow(_skinner.Positions, lamp.Direction);
    }

    internal void Upload()
    {
        Update<Vector3>(_positions, _skinner.Positions);
        Update<Vector3>(_normals, _skinner.Normals);
        Update(_lines, _contour.Vertices);
        Rlgl.EnableVertexArray(_surface);
        fixed (ushort* data = _facing.Indices)
        {
            Rlgl.UpdateVertexBufferElements(_indices, data, _facing.Indices.Length * sizeof(ushort), 0);
        }
    }

    internal void DrawSurface(IndexRange range)
    {
        Rlgl.EnableVertexArray(_surface);
        Rlgl.DrawVertexArrayElements(range.Start, range.Count, null);
    }

    internal void DrawOutline()
    {
        Rlgl.EnableVertexArray(_outline);
        Rlgl.DrawVertexArray(0, _contour.Vertices.Length);
    }

    private static FloorArea FindShadow(Vector3[] positions, Vector3 toLight)
    {
        var margin = new Vector3(0.05f);
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        foreach (Vector3 position in positions)
        {
            Vector3 onFloor = position - (toLight * (position.Y / toLight.Y));
            min = Vector3.Min(min, onFloor);
            max = Vector3.Max(max, onFloor);
        }
        min -= margin;
        max += margin;
        return new FloorArea(new Vector2(min.X, min.Z), new Vector2(max.X, max.Z));
    }

    private uint Keep(uint buffer)
    {
        _buffers.Add(buffer);
        return buffer;
    }

    private uint Load<T>(ReadOnlySpan<T> data, bool mayChange = false) where T : unmanaged
    {
        fixed (T* first = data)
        {
            return Keep(Rlgl.LoadVertexBuffer(first, data.Length * sizeof(T), mayChange));
        }
    }

    /// <summary>Tells the vertex array where in the buffer loaded last to find an input.</summary>
    private static void AddInput(VertexSlot slot, int floats, int stride = 0)
    {
        const int Float = 0x1406;
        Rlgl.SetVertexAttribute((uint)slot, floats, Float, false, stride, 0);
        Rlgl.EnableVertexAttribute((uint)slot);
    }

    private static void AddColor(int stride, int offset)
    {
        const int Byte = 0x1401;
        Rlgl.SetVertexAttribute((uint)VertexSlot.Color, 4, Byte, true, stride, offset);
        Rlgl.EnableVertexAttribute((uint)VertexSlot.Color);
    }

    private static void Update<T>(uint buffer, ReadOnlySpan<T> data) where T : unmanaged
    {
        fixed (T* first = data)
        {
            Rlgl.UpdateVertexBuffer(buffer, first, data.Length * sizeof(T), 0);
        }
    }

    /// <summary>Where raylib binds the vertex inputs of every shader.</summary>
    private enum VertexSlot : uint { Position = 0, TexCoord = 1, Normal = 2, Color = 3, Mask = 5 }
}
