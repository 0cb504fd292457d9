/*
 * Turns an axis and degrees into a quaternion for the inherited Aim. With 90 degrees, BearInit
 * aims at 270 about the same axis if isLocalPosition is set, otherwise at Init's orientation with
 * the quaternion's sign reversed.
 */
using System.Numerics;

/// <summary>Turns its object.</summary>
public sealed class TweenRotation : TweenMotion
{
    /// <summary>The axis.</summary>
    public Vector3 target_q;

    /// <summary>The degrees about the axis.</summary>
    public float angles;

    /// <inheritdoc/>
    public override void Init() => Aim(target_q, angles);

    /// <inheritdoc/>
    public override void BearInit() => Aim(isLocalPosition ? target_q : -target_q, 360 - angles);

    /// <summary>
    /// A zero axis can't be normalized without yielding NaN, so it means no rotation.
    /// </summary>
    private void Aim(Vector3 axis, float degrees) => Aim(
        nameof(Transform.LocalRotation),
        nameof(Transform.Rotation),
        axis == Vector3.Zero
            ? Quaternion.Identity
            : Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(degrees)));
}
