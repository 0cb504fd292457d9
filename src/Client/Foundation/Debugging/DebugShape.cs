using System.Numerics;
using Sideline;

/// <summary>
/// A see-through sphere, cylinder or capsule that shows a place or a range in a running match. The static forms
/// keep one shape an id and move it on every call.
/// </summary>
public sealed class DebugShape : Component
{
    public const float CYLINDER_RADIUS = 0.5f;
    public const float CYLINDER_HEIGHT = 2;
    public const float SPHERE_RADIUS = 0.5f;

    public PrimitiveType shapeType;
    public DebugShape? capsuleCylinder;
    public DebugShape? capsuleSphere1;
    public DebugShape? capsuleSphere2;

    /// <summary>A new shape of a kind.</summary>
    public static DebugShape Create(PrimitiveType shapeType)
    {
        if (shapeType == PrimitiveType.Capsule)
        {
            return CreateCapsule();
        }

        SceneObject made = new(shapeType.ToString());
        made.Add<Primitive>(primitive => primitive.Type = shapeType);
        return made.Add<DebugShape>(shape => shape.shapeType = shapeType);
    }

    /// <summary>A new capsule: a cylinder between two spheres.</summary>
    public static DebugShape CreateCapsule()
    {
        DebugShape capsule = new SceneObject(nameof(PrimitiveType.Capsule))
            .Add<DebugShape>(shape => shape.shapeType = PrimitiveType.Capsule);
        capsule.capsuleCylinder = Part(PrimitiveType.Cylinder);
        capsule.capsuleSphere1 = Part(PrimitiveType.Sphere).Sphere(SPHERE_RADIUS, Vector3.UnitY);
        capsule.capsuleSphere2 = Part(PrimitiveType.Sphere).Sphere(SPHERE_RADIUS, -Vector3.UnitY);
        return capsule;

        DebugShape Part(PrimitiveType type)
        {
            DebugShape part = Create(type);
            part.Object.MoveUnder(capsule.Object, keepPlace: true);
            return part;
        }
    }

    /// <summary>Shows the sphere of an id.</summary>
    public static DebugShape Sphere(string id, float radius, Vector3 pos)
        => Of(id, PrimitiveType.Sphere).Sphere(radius, pos);

    /// <summary>Shows the upright cylinder of an id.</summary>
    public static DebugShape Cylinder(string id, float radius, float height, Vector3 pos)
        => Of(id, PrimitiveType.Cylinder).Cylinder(radius, height, pos);

    /// <summary>Shows the cylinder of an id between two points.</summary>
    public static DebugShape Cylinder(string id, float radius, Vector3 p1, Vector3 p2)
        => Of(id, PrimitiveType.Cylinder).Cylinder(radius, p1, p2);

    /// <summary>Shows the capsule of an id, its round ends about two points.</summary>
    public static DebugShape Capsule(string id, float radius, Vector3 sphere1Origin, Vector3 sphere2Origin)
        => Of(id, PrimitiveType.Capsule).Capsule(radius, sphere1Origin, sphere2Origin);

    /// <summary>Shows the capsule of an id that reaches from one point to another.</summary>
    public static DebugShape CapsuleEndPoints(string id, float radius, Vector3 end1, Vector3 end2)
        => Of(id, PrimitiveType.Capsule).CapsuleEndPoints(radius, end1, end2);

    /// <summary>Colours the whole shape.</summary>
    public DebugShape Color(Color color)
    {
        foreach (Primitive primitive in Primitives())
        {
            primitive.Color = color;
        }

        return this;
    }

    /// <summary>Makes the shape more or less transparent.</summary>
    public DebugShape Alpha(float alpha)
        => Primitives() is [{ } first, ..] ? Color(first.Color with { Alpha = alpha }) : this;

    /// <summary>Makes this a sphere of a radius at a place.</summary>
    public DebugShape Sphere(float radius, Vector3 pos) => Place(new Vector3(radius * 2), pos);

    /// <summary>Makes this an upright cylinder at a place.</summary>
    public DebugShape Cylinder(float radius, float height, Vector3 pos)
        => Place(new Vector3(radius * 2, height / CYLINDER_HEIGHT, radius * 2), pos);

    /// <summary>Makes this a cylinder between two points.</summary>
    public DebugShape Cylinder(float radius, Vector3 p1, Vector3 p2)
    {
        Cylinder(radius, Vector3.Distance(p1, p2), (p1 + p2) / 2);
        return Point(p2 - p1);
    }

    /// <summary>Makes this a capsule whose round ends lie about two points.</summary>
    public DebugShape Capsule(float radius, Vector3 sphere1Origin, Vector3 sphere2Origin)
    {
        if (capsuleCylinder == null || IsDestroyed)
        {
            return this;
        }

        float length = Vector3.Distance(sphere1Origin, sphere2Origin);
        capsuleCylinder.Cylinder(radius, length, Vector3.Zero);
        capsuleSphere1!.Sphere(radius, new Vector3(0, length / 2, 0));
        capsuleSphere2!.Sphere(radius, new Vector3(0, -length / 2, 0));
        Transform.LocalPosition = (sphere1Origin + sphere2Origin) / 2;
        return Point(sphere2Origin - sphere1Origin);
    }

    /// <summary>Makes this a capsule that reaches from one point to another.</summary>
    public DebugShape CapsuleEndPoints(float radius, Vector3 end1, Vector3 end2)
    {
        Vector3 inward = VectorEx.Normalize(end2 - end1) * radius;
        return Capsule(radius, end1 + inward, end2 - inward);
    }

    private static DebugShape Of(string id, PrimitiveType type) => DebugShapeManager.Instance.GetOrCreate(id, type);

    private List<Primitive> Primitives() => IsDestroyed ? [] : Object.GetAllInChildren<Primitive>();

    private DebugShape Place(Vector3 scale, Vector3 position)
    {
        if (!IsDestroyed)
        {
            Transform.LocalScale = scale;
            Transform.LocalPosition = position;
        }

        return this;
    }

    /// <summary>Turns the upright axis the shortest way to a direction.</summary>
    private DebugShape Point(Vector3 direction)
    {
        Vector3 to = VectorEx.Normalize(direction);
        if (!IsDestroyed && to != Vector3.Zero)
        {
            float cosine = Vector3.Dot(Vector3.UnitY, to);
            Vector3 axis = cosine < -0.99999f ? Vector3.UnitX : Vector3.Cross(Vector3.UnitY, to);
            Transform.LocalRotation = Quaternion.Normalize(new Quaternion(axis, cosine < -0.99999f ? 0 : 1 + cosine));
        }

        return this;
    }
}
