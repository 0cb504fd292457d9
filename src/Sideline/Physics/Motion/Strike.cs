using System.Numerics;

namespace Sideline;

/// <summary>A ball striking a solid.</summary>
/// <param name="Solid">What it struck.</param>
/// <param name="Speed">How hard: the speed straight into the surface.</param>
/// <param name="Point">Where.</param>
/// <param name="Normal">The direction from the solid to the ball.</param>
public readonly record struct Strike(Solid Solid, float Speed, Vector3 Point, Vector3 Normal);
