using System.Numerics;

namespace Sideline;

/// <summary>
/// An upright rectangle in the plane of x and y round its object, which flat questions find. Nothing bounces off it.
/// </summary>
public sealed class FlatCollider : Component
{
    /// <summary>Width and height in metres, before its object's scale.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>How far a point lies outside the rectangle, whatever its z; 0 within.</summary>
    public float DistanceTo(Vector3 point)
    {
        Vector2 half = Vector2.Abs(Size * Transform.Scale.AsVector2()) / 2;
        return Vector2.Max(Vector2.Abs((point - Transform.Position).AsVector2()) - half, Vector2.Zero).Length();
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Physics.FlatColliders.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Physics.FlatColliders.Remove(this);
}
