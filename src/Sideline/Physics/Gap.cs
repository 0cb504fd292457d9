using System.Numerics;

namespace Sideline;

/// <summary>The way from a solid to a point outside it.</summary>
/// <param name="Distance">How far the point is from the solid's skin; negative inside.</param>
/// <param name="Normal">The unit direction from the skin to the point.</param>
public readonly record struct Gap(float Distance, Vector3 Normal);
