using System.Numerics;

namespace Sideline;

/// <summary>Everything in one engine that can be struck, entered or met by a ray.</summary>
public sealed class PhysicsWorld
{
    /// <summary>The pull on every body, in metres a second each second.</summary>
    public Vector3 Gravity { get; set; } = new(0, -10, 0);

    /// <summary>What bodies can fly through.</summary>
    public List<IMedium> Media { get; } = [];

    internal List<Collider> Colliders { get; } = [];

    internal List<FlatCollider> FlatColliders { get; } = [];

    /// <summary>The first collider of some layers that a ray enters from outside. Triggers are not met.</summary>
    /// <param name="from">Where the ray begins.</param>
    /// <param name="direction">Its unit direction.</param>
    /// <param name="length">Its length.</param>
    /// <param name="layers">What it can meet.</param>
    /// <param name="hit">The nearest entry.</param>
    public bool Ray(Vector3 from, Vector3 direction, float length, LayerMask layers, out RayHit hit)
    {
        hit = default;
        bool found = false;
        foreach (Collider collider in Colliders)
        {
            if (!collider.IsTrigger && layers.Has(collider.Object.Layer)
                && collider.Ray(from, direction, length, out RayHit met))
            {
                (hit, length, found) = (met, met.Distance, true);
            }
        }

        return found;
    }

    /// <summary>Adds to a list the objects whose collider's upright box reaches into a sphere, oldest first.</summary>
    public void Overlap(Vector3 centre, float radius, List<SceneObject> found)
    {
        foreach (Collider collider in Colliders)
        {
            if (Vector3.Distance(Vector3.Clamp(centre, collider.Low, collider.High), centre) <= radius)
            {
                found.Add(collider.Object);
            }
        }
    }

    /// <summary>Adds to a list the objects whose flat collider reaches into a circle, oldest first.</summary>
    public void OverlapFlat(Vector3 centre, float radius, List<SceneObject> found)
    {
        foreach (FlatCollider collider in FlatColliders)
        {
            if (collider.DistanceTo(centre) <= radius)
            {
                found.Add(collider.Object);
            }
        }
    }

    /// <summary>The first flat collider that an endless ray passes through, each at its own z; or none.</summary>
    public FlatCollider? RayFlat(Vector3 from, Vector3 direction)
    {
        (FlatCollider? first, float nearest) = (null, float.PositiveInfinity);
        foreach (FlatCollider collider in FlatColliders)
        {
            float way = (collider.Transform.Position.Z - from.Z) / direction.Z;
            if (way >= 0 && way < nearest && collider.DistanceTo(from + (direction * way)) == 0)
            {
                (first, nearest) = (collider, way);
            }
        }

        return first;
    }
}
