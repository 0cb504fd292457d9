using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Which side of the three-point line a place is on, and how far from it.</content>
public sealed partial class Stage
{
    /// <summary>
    /// Whether nothing of a region lies between a place and the rim: the place is in the region, or right below the
    /// rim.
    /// </summary>
    public static bool IsInside(Collider collider, Vector3 point)
    {
        Stage court = Current;
        if (!court.MeetsOnWayToRim(collider, point, out Vector3 hit))
        {
            return true;
        }

        court.m_vHitPoint = hit;
        return false;
    }

    public bool IsInsideThreePointLine(Vector3 pos) => IsInside(ThreePointCollideMesh, pos.YZero());

    /// <summary>Whether a basket from here counts three.</summary>
    public bool IsInsideThreePointZone(Vector3 pos) => !IsInsideThreePointLine(pos);

    /// <summary>As <see cref="IsInsideThreePointLine"/>, by the line's measures alone.</summary>
    public bool IsInsideThreePointLinebyCalc(Vector3 pos) => pos.Z >= ThreePointBoxBottom
        ? pos.X is >= ThreePointBoxLeft and <= ThreePointBoxRight
        : DistanceToRim(pos) <= ThreePointCircleRadius;

    public bool ZInsideThreePointLine(Character? character, Vector3 pos) => IsThreePointInside(character, pos.YZero());

    /// <summary>
    /// Whether a place that a character is at or heads for lies within the line; the character keeps where the line was
    /// met.
    /// </summary>
    public bool IsThreePointInside(Character? character, Vector3 point)
    {
        if (character == null || !MeetsLine(point.YZero(), out Vector3 hit))
        {
            return true;
        }

        character.m_vHit = hit;
        return false;
    }

    public float GetThreepointRectMinZ() => meshRectMinZ;

    /// <summary>
    /// The distance to the three-point line: towards or away from the rim, beside the basket sideways.
    /// </summary>
    /// <param name="position">A place on the court.</param>
    /// <param name="isInsideThreePointLine">Whether the place lies within the line.</param>
    /// <param name="point">The line's nearest point that way.</param>
    public float CalcDistanceFromThreePointLine(Vector3 position, out bool isInsideThreePointLine, out Vector3 point)
    {
        Vector3 place = position.YZero();
        isInsideThreePointLine = IsInsideThreePointLine(place);
        Vector3 toLine = ToLine(place, isInsideThreePointLine);

        // The line is only met from outside, so from within the search comes back from far out.
        const float Outside = 10;
        Vector3 from = isInsideThreePointLine ? place + (toLine * Outside) : place;
        Vector3 direction = isInsideThreePointLine ? -toLine : toLine;
        point = Physics.Ray(from, direction, MAX_DISTANCE, threePointLayerMask, out RayHit hit)
            ? hit.Point.YZero()
            : place;
        return VectorEx.DistanceYZero(place, point);
    }

    private Vector3 ToLine(Vector3 place, bool isInside)
    {
        Vector3 outward = place.Z >= meshRectMinZ
            ? new Vector3(place.X > meshCenterX ? 1 : -1, 0, 0)
            : Vector3.Normalize(place - RimPoint);
        return isInside ? outward : -outward;
    }

    /// <summary>Whether the way from a place to the rim crosses the three-point line from outside.</summary>
    private bool MeetsLine(Vector3 place, out Vector3 hit) => MeetsOnWayToRim(ThreePointCollideMesh, place, out hit);

    private bool MeetsOnWayToRim(Collider collider, Vector3 from, out Vector3 hit)
    {
        Vector3 toRim = RimPoint - from;
        float distance = VectorEx.DistanceYZero(from, RimPoint);
        hit = default;
        if (distance <= Define.MIN_LAY_COL_DIST
            || !collider.Ray(from, Vector3.Normalize(toRim), distance, out RayHit met))
        {
            return false;
        }

        hit = met.Point;
        return true;
    }
}
