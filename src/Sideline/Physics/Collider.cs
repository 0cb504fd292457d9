using System.Numerics;

namespace Sideline;

/// <summary>Gives an object a shape that bodies bounce off, rays meet and triggers notice.</summary>
public abstract class Collider : Component
{
    private Solid? _solid;
    private Matrix4x4 _place;

    /// <summary>
    /// Lets bodies through and only tells who enters, stays and leaves: see <see cref="ITriggerListener"/>.
    /// </summary>
    public bool IsTrigger { get; set; }

    /// <summary>The share of its speed with which a hard hit bounces back.</summary>
    public float Bounce { get; set; } = 0.7f;

    /// <summary>How much less than that comes back from the softest hit.</summary>
    public float SoftLoss { get; set; } = 0.1f;

    /// <summary>How well the surface holds what slides over it.</summary>
    public float Grip { get; set; } = 0.3f;

    /// <summary>The shape at its present place in the world.</summary>
    public Solid Solid
    {
        get
        {
            Matrix4x4 place = Transform.Matrix;
            if (_solid is null || place != _place)
            {
                _place = place;
                _solid = MakeSolid();
            }

            return _solid;
        }
    }

    /// <summary>The lowest corner of the upright box round the shape.</summary>
    public Vector3 Low => Solid.Low;

    /// <summary>The highest corner of the upright box round the shape.</summary>
    public Vector3 High => Solid.High;

    /// <summary>How the surface answers a hit.</summary>
    protected Surface Surface => new(Bounce, SoftLoss, Grip);

    /// <summary>
    /// Where a ray enters this shape from outside, whatever else lies on its way. A ray that begins inside enters
    /// nothing.
    /// </summary>
    /// <param name="from">Where the ray begins.</param>
    /// <param name="direction">Its unit direction.</param>
    /// <param name="length">Its length.</param>
    /// <param name="hit">The entry.</param>
    public bool Ray(Vector3 from, Vector3 direction, float length, out RayHit hit)
    {
        bool enters = Solid.Enters(from, direction, length, out float distance, out Vector3 normal);
        hit = enters ? new RayHit(this, from + (direction * distance), normal, distance) : default;
        return enters;
    }

    /// <summary>Makes the shape for the object's present place.</summary>
    protected abstract Solid MakeSolid();

    /// <summary>Has the shape made anew after a change of its measures.</summary>
    protected void Reshape() => _solid = null;

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Physics.Colliders.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Physics.Colliders.Remove(this);
}
