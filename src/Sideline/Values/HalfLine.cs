using System.Numerics;

namespace Sideline;

/// <summary>A ray: all points that lie in one direction from a point.</summary>
/// <param name="Origin">Where it begins.</param>
/// <param name="Direction">Where it points.</param>
public readonly record struct HalfLine(Vector3 Origin, Vector3 Direction);
