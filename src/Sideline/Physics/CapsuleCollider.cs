using System.Numerics;

namespace Sideline;

/// <summary>A rod with round ends.</summary>
public sealed class CapsuleCollider : Collider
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

    /// <summary>The direction along which the capsule lies, in the object's space.</summary>
    public Vector3 Axis
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    }
    = Vector3.UnitY;

    /// <summary>From the middle line to the skin.</summary>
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

    /// <summary>From end to end, the round ends included.</summary>
    public float Height
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    }
    = 2;

    /// <inheritdoc/>
    protected override Solid MakeSolid()
    {
        Vector3 half = Vector3.Normalize(Axis) * MathF.Max(0, (Height / 2) - Radius);
        return new CapsuleSolid(
            Transform.ToWorld(Center - half), Transform.ToWorld(Center + half), Radius * Transform.Scale.X)
        {
            Collider = this,
            Surface = Surface,
        };
    }
}
