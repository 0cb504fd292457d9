using System.Numerics;

namespace Sideline;

/// <summary>Where a hand or foot belongs, relative to the character's root.</summary>
public record struct LimbGoal(Vector3 Position, Quaternion Rotation);
