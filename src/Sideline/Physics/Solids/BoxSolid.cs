/*
 * Finds a point's distance from a box and a ray's entry into it. To and Enters carry the question
 * into the box's own space, where the faces lie along the axes, and turn only the normal back out,
 * since a rotation keeps lengths. All fields are set once in the constructor, so a moved box needs
 * a new solid.
 */
using System.Numerics;

namespace Sideline;

/// <summary>A box, turned any way.</summary>
public sealed class BoxSolid : Solid
{
    private readonly Vector3 _middle;
    private readonly Vector3 _half;
    private readonly Quaternion _rotation;
    private readonly Quaternion _back;
    private readonly bool _isUpright;

    /// <summary>Places a box.</summary>
    public BoxSolid(Vector3 middle, Vector3 size, Quaternion rotation)
    {
        _middle = middle;
        _half = Vector3.Abs(size) / 2;
        _rotation = rotation;
        // Undoes the rotation only if the quaternion has unit length.
        _back = Quaternion.Conjugate(rotation);
        _isUpright = rotation.IsIdentity;
        // The world reach adds up the three turned half edges. With halves of 1 turned 45 degrees
        // about y, x reaches 0.71 + 0 + 0.71 = 1.41.
        Vector3 reach = Vector3.Abs(Vector3.Transform(Vector3.UnitX, rotation)) * _half.X
            + Vector3.Abs(Vector3.Transform(Vector3.UnitY, rotation)) * _half.Y
            + Vector3.Abs(Vector3.Transform(Vector3.UnitZ, rotation)) * _half.Z;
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
        Vector3 local = Inward(point - _middle);
        Vector3 apart = local - Vector3.Clamp(local, -_half, _half);
        float distance = apart.Length();
        // Within the box apart is zero and has no direction, so a face is picked instead.
        return distance > 1e-6f ? new Gap(distance, Outward(apart / distance)) : FromInside(local);
    }

    /// <inheritdoc/>
    public override bool Enters(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        Vector3 start = Inward(from - _middle);
        Vector3 way = Inward(direction);
        distance = float.NegativeInfinity;
        normal = default;
        float leaves = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(way[axis]) < 1e-9f)
            {
                if (MathF.Abs(start[axis]) > _half[axis])
                {
                    return false;
                }

                continue;
            }

            // The entry face looks against the ray. With half 1, start -3 and way 1, side is -1,
            // enters is 2 and the exit is at 4.
            float side = way[axis] > 0 ? -1 : 1;
            float enters = ((side * _half[axis]) - start[axis]) / way[axis];
            leaves = MathF.Min(leaves, ((-side * _half[axis]) - start[axis]) / way[axis]);
            if (enters > distance)
            {
                distance = enters;
                normal = default;
                normal[axis] = side;
            }
        }

        normal = Outward(normal);
        // The last entry must come before the first exit. A start inside gives a negative distance
        // and so no entry.
        return distance >= 0 && distance <= length && distance <= leaves;
    }

    private Vector3 Inward(Vector3 vector) => _isUpright ? vector : Vector3.Transform(vector, _back);

    private Vector3 Outward(Vector3 vector) => _isUpright ? vector : Vector3.Transform(vector, _rotation);

    private Gap FromInside(Vector3 local)
    {
        Vector3 room = _half - Vector3.Abs(local);
        // The face with the least room is the shortest way out: halves of 1 and local (0.9, 0,
        // 0.2) leave room (0.1, 1, 0.8), so the gap is -0.1 along x.
        int nearest = room.X < room.Y && room.X < room.Z ? 0 : room.Y < room.Z ? 1 : 2;
        Vector3 normal = default;
        normal[nearest] = local[nearest] < 0 ? -1 : 1;
        return new Gap(-room[nearest], Outward(normal));
    }
}
