using System.Numerics;

namespace Sideline;

/// <summary>Where a ray entered a collider from outside.</summary>
/// <param name="Collider">What it met.</param>
/// <param name="Point">Where, in the world.</param>
/// <param name="Normal">The direction in which the skin looks there.</param>
/// <param name="Distance">How far along the ray.</param>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
