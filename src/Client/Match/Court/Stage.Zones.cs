using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Where a place is, seen from the basket.</content>
public sealed partial class Stage
{
    /// <summary>The way to the rim along the floor.</summary>
    public Vector3 ToRim(Vector3 pos) => RimPoint - pos.YZero();

    public float DistanceToRim(Vector3 pos) => VectorEx.DistanceYZero(pos, RimPoint);

    /// <summary>Whether a place is close enough to the rim to play with the back to it.</summary>
    public static bool IsPostzone(Vector3 pos)
        => Instance != null && Instance.rim != null && Instance.DistanceToRim(pos) < POSTZONE_RANGE;

    public bool IsInsideNearZone(Vector3 pos) => IsInsideNearZone(DistanceToRim(pos));

    public bool IsInsideNearZone(float distanceToRim) => distanceToRim <= Define.SHOOT_NEAR;

    public bool IsInsidejumpshotSideZone(float distanceToRim) => distanceToRim <= Define.JUMPSHOTSIDE;

    public bool IsInsideBottomZone(Vector3 pos) => IsInsideBottomZone(DistanceToRim(pos));

    public bool IsInsideBottomZone(float distanceToRim) => distanceToRim <= Define.SHOOT_BOTTOM;

    /// <summary>Whether a place is on the baseline's side of the rim.</summary>
    public bool IsBehideRim(Vector3 pos) => Angle_limitation(pos, 90);

    /// <summary>Whether a place lies within an angle of the line from the rim to the baseline.</summary>
    public bool Angle_limitation(Vector3 pos, float limitAngle)
    {
        float angle = MathF.Abs(VectorEx.SignedAngle(rim.Forward, pos - RimPoint));
        if (DebugUI.isOn)
        {
            DebugUI.Text("angleToRim", angle, false);
        }

        return angle <= limitAngle;
    }

    /// <summary>The point so many metres from the rim on the way to a start.</summary>
    public Vector3 GetLinealToRim(Vector3 startPosition, float offset)
        => RimPoint + (Vector3.Normalize(startPosition - RimPoint) * offset);

    /// <summary>The middle of the three-point line's arc.</summary>
    public Vector3 GetCenterPoint()
    {
        CapsuleCollider capsule = threePointCapsule!;
        Vector3 middle = ((capsule.Low + capsule.High) / 2).YZero();
        return middle - new Vector3(0, 0, (capsule.Height - (2 * capsule.Radius)) / 2);
    }

    public bool IsGoingOutOfStage(Vector3 position)
        => position.X < minX || position.X > maxX || position.Z < minZ || position.Z > maxZ;
}
