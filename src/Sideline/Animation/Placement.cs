using System.Numerics;

namespace Sideline;

/// <summary>
/// Where a character stands and which way it faces. At yaw 0 it looks along +z; yaw is in radians, toward +x.
/// </summary>
public readonly record struct Placement(Vector3 Position, float Yaw)
{
    /// <summary>The turn that takes +z to where this looks.</summary>
    public Quaternion Rotation => Quaternion.CreateFromAxisAngle(Vector3.UnitY, Yaw);

    /// <summary>A point of this place in the world.</summary>
    public Vector3 ToWorld(Vector3 local) => Position + Vector3.Transform(local, Rotation);

    /// <summary>A point of the world as seen from this place.</summary>
    public Vector3 ToLocal(Vector3 world) => Vector3.Transform(world - Position, Quaternion.Conjugate(Rotation));

    /// <summary>This placement after a step that is given relative to it.</summary>
    public Placement Then(Placement step) => new(ToWorld(step.Position), Yaw + step.Yaw);

    /// <summary>The step that leads from this placement to <paramref name="other"/>.</summary>
    public Placement StepTo(Placement other) => new(ToLocal(other.Position), other.Yaw - Yaw);

    /// <summary>Takes row vectors from this place to the world.</summary>
    public Matrix4x4 ToMatrix() => Matrix4x4.CreateRotationY(Yaw) * Matrix4x4.CreateTranslation(Position);

    /// <summary>Where an object stands and which way it looks over the floor.</summary>
    public static Placement Of(Transform transform)
    {
        Vector3 forward = transform.Forward;
        return new Placement(transform.Position, MathF.Atan2(forward.X, forward.Z));
    }

    /// <summary>A place between two, for yaws that do not jump by a whole turn.</summary>
    public static Placement Lerp(Placement from, Placement to, float amount) => new(
        Vector3.Lerp(from.Position, to.Position, amount),
        float.Lerp(from.Yaw, to.Yaw, amount));
}
