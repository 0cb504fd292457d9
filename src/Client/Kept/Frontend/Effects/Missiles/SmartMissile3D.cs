/*
 * Leaves the base's Seen as it is, so all three axes count in the distance, the cone and the
 * steering.
 */
using System.Numerics;
using Sideline;

/// <summary>A homing projectile in space.</summary>
public sealed class SmartMissile3D : SmartMissile<RigidBody, Vector3>
{
    protected override Vector3 Velocity { get => m_rigidbody.Velocity; set => m_rigidbody.Velocity = value; }

    protected override Vector3 TargetOffset => m_targetOffset;

    protected override void Search(List<SceneObject> found)
        => Engine.Current.Physics.Overlap(Transform.Position, m_searchRange, found);
}
