using System.Numerics;

namespace Sideline;

/// <summary>A body touching a collider.</summary>
/// <param name="Body">What moves.</param>
/// <param name="Collider">What it touches.</param>
/// <param name="Speed">How hard it struck this frame; 0 while it rolls.</param>
/// <param name="Point">Where.</param>
/// <param name="Normal">The direction from the collider to the body.</param>
public readonly record struct Contact(RigidBody Body, Collider Collider, float Speed, Vector3 Point, Vector3 Normal);
