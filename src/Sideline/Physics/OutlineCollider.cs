using System.Numerics;

namespace Sideline;

/// <summary>An upright block on a convex outline, such as the floor within a line.</summary>
public abstract class OutlineCollider : Collider
{
    /// <summary>Height of the block above the object.</summary>
    public float Height
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    }
    = 1;

    /// <summary>The corners from above as x and z in the object's space, round either way.</summary>
    protected abstract ReadOnlySpan<Vector2> Outline { get; }

    /// <inheritdoc/>
    protected override Solid MakeSolid()
    {
        Vector2[] corners = Outline.ToArray();
        for (int i = 0; i < corners.Length; i++)
        {
            Vector3 corner = Transform.ToWorld(new Vector3(corners[i].X, 0, corners[i].Y));
            corners[i] = new Vector2(corner.X, corner.Z);
        }

        float bottom = Transform.Position.Y;
        return new PrismSolid(
            corners, bottom, bottom + (Height * Transform.Scale.Y))
        { Collider = this, Surface = Surface };
    }
}
