using System.Numerics;

namespace Sideline;

/// <summary>A round rod bent to a ring.</summary>
public sealed class RingSolid : Solid
{
    private readonly Vector3 _middle;
    private readonly Vector3 _axis;
    private readonly float _radius;
    private readonly float _rod;

    /// <summary>Places a ring.</summary>
    /// <param name="middle">Its centre.</param>
    /// <param name="axis">The unit direction that it lies square to.</param>
    /// <param name="radius">From the centre to the middle of the rod.</param>
    /// <param name="rod">Half the thickness of the rod.</param>
    public RingSolid(Vector3 middle, Vector3 axis, float radius, float rod)
    {
        (_middle, _axis, _radius, _rod) = (middle, axis, radius, rod);
        Vector3 reach = (Vector3.SquareRoot(Vector3.Max(Vector3.Zero, Vector3.One - (axis * axis))) * radius)
            + new Vector3(rod);
        Low = middle - reach;
        High = middle + reach;
    }

    /// <inheritdoc/>
    public override Vector3 Low { get; }

    /// <inheritdoc/>
    public override Vector3 High { get; }

    /// <inheritdoc/>
    public override Gap To(Vector3 point)
    {
        Vector3 away = point - _middle;
        Vector3 flat = away - (_axis * Vector3.Dot(away, _axis));
        float length = flat.Length();
        Vector3 apart = length > 1e-5f ? away - (flat * (_radius / length)) : away;

        // In the middle every part of the rod is as near as any other.
        float distance = length > 1e-5f ? apart.Length() : MathF.Sqrt(away.LengthSquared() + (_radius * _radius));
        return new Gap(distance - _rod, distance > 1e-6f ? apart / distance : _axis);
    }
}
