using System.Numerics;

namespace Sideline;

/// <summary>A round rod bent to a ring that lies flat in the object's space.</summary>
public sealed class RingCollider : Collider
{
    /// <summary>From the object's middle to the middle of the rod.</summary>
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

    /// <summary>How thick the rod is.</summary>
    public float Thickness
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    }
    = 0.02f;

    /// <inheritdoc/>
    protected override Solid MakeSolid()
    {
        float scale = Transform.Scale.X;
        return new RingSolid(Transform.Position, Transform.Up, Radius * scale, Thickness * scale / 2)
        {
            Collider = this,
            Surface = Surface,
        };
    }
}
