using System.Numerics;
using Sideline;

/// <summary>Keeps a picture stretched between four objects, wherever they move.</summary>
public sealed class UIMeshColorCreate : Component
{
    /// <summary>No rotation, but the part of the picture that is shown: across from x to w, up from y to z.</summary>
    public Vector4 quaternion = new(0, 0, 1, 1);

    // Bottom left, bottom right, top left, top right.
    public SceneObject vertex0 = null!;
    public SceneObject vertex1 = null!;
    public SceneObject vertex2 = null!;
    public SceneObject vertex3 = null!;

    private PictureMesh m_Mesh = null!;

    protected override void OnCreated() => m_Mesh = Object.GetOrAdd<PictureMesh>();

    protected override void OnFrame()
    {
        m_Mesh.Corners.Clear();
        m_Mesh.Corners.Add((vertex0.Transform.Position, new(quaternion.X, quaternion.Y)));
        m_Mesh.Corners.Add((vertex1.Transform.Position, new(quaternion.W, quaternion.Y)));
        m_Mesh.Corners.Add((vertex2.Transform.Position, new(quaternion.X, quaternion.Z)));
        m_Mesh.Corners.Add((vertex3.Transform.Position, new(quaternion.W, quaternion.Z)));
        m_Mesh.Triangles.Clear();
        m_Mesh.Triangles.Add((0, 3, 1));
        m_Mesh.Triangles.Add((0, 2, 3));
    }
}
