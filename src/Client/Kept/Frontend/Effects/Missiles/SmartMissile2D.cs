/*
 * Widens the body's flat velocity and offset with a zero Z for the base's steering, and searches
 * with the flat physics.
 */
using System.Numerics;
using Sideline;

/// <summary>A homing projectile in the plane of x and y.</summary>
public sealed class SmartMissile2D : SmartMissile<FlatBody, Vector2>
{
    protected override Vector3 Velocity
    {
        get => new(m_rigidbody.Velocity, 0);
        set => m_rigidbody.Velocity = value.AsVector2();
    }

    protected override Vector3 TargetOffset => new(m_targetOffset, 0);

    /// <summary>
    /// Dropping Z keeps a difference in depth from lengthening the distance or widening the angle.
    /// </summary>
    protected override Vector3 Seen(Vector3 way) => way with { Z = 0 };

    protected override void Search(List<SceneObject> found)
        => Engine.Current.Physics.OverlapFlat(Transform.Position, m_searchRange, found);
}
