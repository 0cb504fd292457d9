using Raylib_cs;

namespace Sideline.Platform;

internal static class MeshDrawing
{
    /// <summary>Draws with whatever shader and textures are in use; raylib's own way sets them all anew.</summary>
    public static unsafe void Draw(this Mesh mesh)
    {
        Rlgl.EnableVertexArray(mesh.VaoId);
        Rlgl.DrawVertexArrayElements(0, mesh.TriangleCount * 3, null);
    }
}
