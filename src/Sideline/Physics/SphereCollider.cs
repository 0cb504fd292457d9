using System.Numerics;

namespace Sideline;

/// <summary>A collider in the shape of a sphere.</summary>
public sealed class SphereCollider : Collider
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

    /// <summary>From the middle to the skin.</summary>
    public float Radius
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    }
    = 0.5f;

    /// <inheritdoc/>
    protected override Solid MakeSolid()
    {
        Vector3 middle = Transform.ToWorld(Center);
        return new CapsuleSolid(middle, middle, Radius * Transform.Scale.X) { Collider = this, Surface = Surface };
    }
}
