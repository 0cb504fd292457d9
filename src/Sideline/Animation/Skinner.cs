using System.Numerics;

namespace Sideline;

/// <summary>
/// Deforms a mesh on the processor. One pass feeds the shadow, colour and outline draws; with a software
/// renderer that is much cheaper than skinning three times in the vertex shader.
/// </summary>
public sealed class Skinner(MeshData mesh)
{
    private const float NegligibleWeight = 0.004f;

    private readonly Vector3[] _restPositions = [.. mesh.Positions];
    private readonly Vector3[] _restNormals = [.. mesh.Normals];
    private readonly SkinBinding[] _bindings = [.. mesh.Skin.Select(WithoutNegligible)];

    /// <summary>The bent vertices.</summary>
    public Vector3[] Positions { get; } = new Vector3[mesh.Positions.Count];

    /// <summary>The bent normals.</summary>
    public Vector3[] Normals { get; } = new Vector3[mesh.Positions.Count];

    /// <summary>Bends the mesh by matrices that take rest positions to where the bones are.</summary>
    public void Deform(Matrix4x4[] bones)
    {
        for (int i = 0; i < _restPositions.Length; i++)
        {
            Matrix4x4 matrix = Blend(_bindings[i], bones);
            Positions[i] = Vector3.Transform(_restPositions[i], matrix);
            Normals[i] = Vector3.Normalize(Vector3.TransformNormal(_restNormals[i], matrix));
        }
    }

    /// <summary>Weights must add up to exactly 1, or vertices would be drawn toward the origin of the world.</summary>
    private static SkinBinding WithoutNegligible(SkinBinding skin)
    {
        float w1 = skin.Weight1 > NegligibleWeight ? skin.Weight1 : 0;
        float w2 = skin.Weight2 > NegligibleWeight ? skin.Weight2 : 0;
        float w3 = skin.Weight3 > NegligibleWeight ? skin.Weight3 : 0;
        float sum = skin.Weight0 + w1 + w2 + w3;
        return skin with { Weight0 = skin.Weight0 / sum, Weight1 = w1 / sum, Weight2 = w2 / sum, Weight3 = w3 / sum };
    }

    private static Matrix4x4 Blend(in SkinBinding skin, Matrix4x4[] bones)
    {
        Matrix4x4 matrix = bones[skin.Bone0] * skin.Weight0;
        if (skin.Weight1 > 0)
        {
            matrix += bones[skin.Bone1] * skin.Weight1;
        }

        if (skin.Weight2 > 0)
        {
            matrix += bones[skin.Bone2] * skin.Weight2;
        }

        if (skin.Weight3 > 0)
        {
            matrix += bones[skin.Bone3] * skin.Weight3;
        }

        return matrix;
    }
}
