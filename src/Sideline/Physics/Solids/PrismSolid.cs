/*
 * Treats an upright block as a flat outline and a span of heights. To measures both apart with
 * FlatGap and the two heights, then joins them; Enters lets Cut trim the ray at one face after
 * another until nothing is left or all faces are done. Both rely on a convex outline and on
 * normals that point outward, which the constructor works out once. In the flat vectors Y holds
 * the world's z.
 */
using System.Numerics;

namespace Sideline;

/// <summary>An upright block on a convex outline.</summary>
public sealed class PrismSolid : Solid
{
    private readonly Vector2[] _corners;
    /// <summary>
    /// Entry i belongs to the side from corner i to the next one, the last side closing the
    /// outline.
    /// </summary>
    private readonly Vector2[] _normals;
    private readonly float _bottom;
    private readonly float _top;

    /// <summary>Draws a block up from an outline.</summary>
    /// <param name="corners">The outline from above as x and z, round either way.</param>
    /// <param name="bottom">Its lowest height.</param>
    /// <param name="top">Its highest height.</param>
    public PrismSolid(ReadOnlySpan<Vector2> corners, float bottom, float top)
    {
        _corners = corners.ToArray();
        _normals = new Vector2[corners.Length];
        (_bottom, _top) = (bottom, top);
        // The average of the corners lies inside a convex outline, so it tells outward from inward
        // whichever way round the corners run.
        Vector2 middle = default;
        (Vector2 low, Vector2 high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (Vector2 corner in corners)
        {
            middle += corner / corners.Length;
            low = Vector2.Min(low, corner);
            high = Vector2.Max(high, corner);
        }

        for (int i = 0; i < corners.Length; i++)
        {
            // Neighbouring corners must differ, as a side without length has no direction.
            Vector2 side = Vector2.Normalize(corners[(i + 1) % corners.Length] - corners[i]);
            Vector2 normal = new(side.Y, -side.X);
            _normals[i] = Vector2.Dot(normal, corners[i] - middle) < 0 ? -normal : normal;
        }

        Low = new Vector3(low.X, bottom, low.Y);
        High = new Vector3(high.X, top, high.Y);
    }

    /// <inheritdoc/>
    public override Vector3 Low { get; }

    /// <inheritdoc/>
    public override Vector3 High { get; }

    /// <inheritdoc/>
    public override Gap To(Vector3 point)
    {
        Vector2 flat = new(point.X, point.Z);
        (float aside, Vector2 outward) = FlatGap(flat);
        // Positive above or below the block, otherwise minus the way to the nearer of top and
        // bottom.
        float above = MathF.Max(point.Y - _top, _bottom - point.Y);
        Vector3 upward = new(0, point.Y - _top > _bottom - point.Y ? 1 : -1, 0);
        if (aside > 0 && above > 0)
        {
            // Beyond both a side and the top or bottom, the nearest place is on the rim: 3 aside
            // and 4 above make a gap of 5.
            Vector3 apart = new Vector3(outward.X * aside, 0, outward.Y * aside) + (upward * above);
            return new Gap(apart.Length(), Vector3.Normalize(apart));
        }

        // The larger value is the one that is outside or, within the block, the least deep: -0.1
        // above beats -0.5 aside, so the way out is up or down.
        return aside > above ? new Gap(aside, new Vector3(outward.X, 0, outward.Y)) : new Gap(above, upward);
    }

    /// <inheritdoc/>
    public override bool Enters(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        (distance, normal) = (float.NegativeInfinity, default);
        float leaves = float.PositiveInfinity;
        for (int i = 0; i < _normals.Length; i++)
        {
            Vector2 outward = _normals[i];
            float toward = (direction.X * outward.X) + (direction.Z * outward.Y);
            float outside = ((from.X - _corners[i].X) * outward.X) + ((from.Z - _corners[i].Y) * outward.Y);
            if (!Cut(outside, toward, ref distance, ref leaves, out bool isEntry))
            {
                return false;
            }

            // A later face takes over the normal only if the ray crosses it later than those
            // before.
            normal = isEntry ? new Vector3(outward.X, 0, outward.Y) : normal;
        }

        if (!Cut(from.Y - _top, direction.Y, ref distance, ref leaves, out bool fromAbove)
            || !Cut(_bottom - from.Y, -direction.Y, ref distance, ref leaves, out bool fromBelow))
        {
            return false;
        }

        // The two flags exclude each other, since one height can be entered only going down and
        // the other only going up.
        normal = fromAbove ? Vector3.UnitY : fromBelow ? -Vector3.UnitY : normal;
        return distance >= 0 && distance <= length && distance <= leaves;
    }

    /// <summary>Shortens the part of a ray that lies behind one face. False when nothing of it does.</summary>
    private static bool Cut(float outside, float toward, ref float enters, ref float leaves, out bool isEntry)
    {
        isEntry = false;
        if (MathF.Abs(toward) < 1e-9f)
        {
            return outside <= 0;
        }

        // The ray's way to the face's plane: starting 3 outside and nearing by 0.5 a metre, it
        // meets it after 6.
        float meets = -outside / toward;
        if (toward > 0)
        {
            leaves = MathF.Min(leaves, meets);
        }
        else if (meets > enters)
        {
            enters = meets;
            isEntry = true;
        }

        return enters <= leaves;
    }

    /// <summary>How far a place is outside of the outline, and the way out.</summary>
    private (float Distance, Vector2 Outward) FlatGap(Vector2 place)
    {
        int nearest = 0;
        float most = float.MinValue;
        for (int i = 0; i < _corners.Length; i++)
        {
            // Distance from the side's endless line, negative on the inner side.
            float outside = Vector2.Dot(place - _corners[i], _normals[i]);
            if (outside > most)
            {
                (most, nearest) = (outside, i);
            }
        }

        // Inside, the largest value belongs to the nearest side.
        if (most <= 0)
        {
            return (most, _normals[nearest]);
        }

        // Outside, the line's distance falls short past a corner, so the sides themselves are
        // measured. From (4, 5) to a square from 0 to 1 the lines give at most 4, but corner (1,
        // 1) is 5 away.
        float least = float.MaxValue;
        Vector2 way = default;
        for (int i = 0; i < _corners.Length; i++)
        {
            Vector2 side = _corners[(i + 1) % _corners.Length] - _corners[i];
            float part = Math.Clamp(Vector2.Dot(place - _corners[i], side) / side.LengthSquared(), 0, 1);
            Vector2 apart = place - _corners[i] - (side * part);
            if (apart.LengthSquared() < least)
            {
                (least, way) = (apart.LengthSquared(), apart);
            }
        }

        float distance = MathF.Sqrt(least);
        return (distance, way / MathF.Max(distance, 1e-9f));
    }
}
