using System.Numerics;

namespace Sideline;

/// <summary>A collider in the shape of a box.</summary>
public sealed class BoxCollider : Collider
{
    /// <summary>The middle in the object's space.</summary>
    public Vector3 Center
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    }

    /// <summary>The edges in the object's space.</summary>
    public Vector3 Size
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    }
    = Vector3.One;

    /// <inheritdoc/>
    protected override Solid MakeSolid()
        => new BoxSolid(Transform.ToWorld(Center), Size * Transform.Scale, Transform.Rotation)
        {
            Collider = this,
            Surface = Surface,
        };
}
