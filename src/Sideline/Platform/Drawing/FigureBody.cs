using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>What the graphics card holds of one figure.</summary>
internal sealed class FigureBody : IDisposable
{
    // Further away than this many metres a pixel, half the triangles look the same.
    private const float FarPixel = 0.0034f;

    private readonly FigureMesh _nearMesh;
    private readonly FigureMesh _farMesh;
    private readonly Texture2D _decals;

    public FigureBody(FigureModel model, FigureLook look)
    {
        Model = model;
        Look = look;
        _nearMesh = new FigureMesh(model.Mesh, model.BoneCount);
        _farMesh = new FigureMesh(model.FarMesh, model.BoneCount);
        _decals = look.Decals is { } decals ? GpuResources.Upload(decals) : default;
        Mesh = _farMesh;
    }

    public FigureModel Model { get; }

    public FigureLook Look { get; }

    /// <summary>The mesh that this frame shows.</summary>
    public FigureMesh Mesh { get; private set; }

    /// <summary>The texture with face and prints; raylib's plain white one when there are none.</summary>
    public uint Decals => _decals.Id == 0 ? Rlgl.GetTextureIdDefault() : _decals.Id;

    /// <summary>Needs no graphics driver, so it may run on any thread.</summary>
    public void Prepare(ReadOnlySpan<Matrix4x4> bones, in Matrix4x4 place, Viewpoint view, Lamp lamp)
    {
        Mesh = view.PixelAt(place.Translation) < FarPixel ? _nearMesh : _farMesh;
        Mesh.Prepare(bones, place, view, lamp);
    }

    public void Dispose()
    {
        _nearMesh.Dispose();
        _farMesh.Dispose();
        if (_decals.Id != 0)
        {
            Raylib.UnloadTexture(_decals);
        }
    }
}
