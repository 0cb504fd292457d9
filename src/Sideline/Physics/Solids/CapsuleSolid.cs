using System.Numerics;

namespace Sideline;

/// <summary>Everything within a radius of a line: a capsule, or a ball when the line has no length.</summary>
public sealed class CapsuleSolid(Vector3 from, Vector3 to, float radius) : Solid
{
    /// <inheritdoc/>
    public override Vector3 Low { get; } = Vector3.Min(from, to) - new Vector3(radius);

    /// <inheritdoc/>
    public override Vector3 High { get; } = Vector3.Max(from, to) + new Vector3(radius);

    /// <inheritdoc/>
    public override Gap To(Vector3 point)
    {
        Vector3 line = to - from;
        float square = line.LengthSquared();
        float part = square > 0 ? Math.Clamp(Vector3.Dot(point - from, line) / square, 0, 1) : 0;
        Vector3 apart = point - (from + (line * part));
        float distance = apart.Length();
        return new Gap(distance - radius, distance > 1e-6f ? apart / distance : Vector3.UnitY);
    }
}
