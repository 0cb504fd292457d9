using System.Numerics;

namespace Sideline;

/// <summary>How the animated object moves through the world.</summary>
/// <param name="Velocity">In m/s, as seen from the object: x to its right, z ahead.</param>
/// <param name="Turn">-1 turning hard to the left, 1 to the right.</param>
internal readonly record struct MotionInput(Vector3 Velocity, float Turn);
