using System.Numerics;

namespace Sideline;

/// <summary>The way that a position takes through several points, from where it stands.</summary>
/// <param name="Points">The points in order.</param>
/// <param name="Type">How they are joined.</param>
public sealed record TweenRoute(IReadOnlyList<Vector3> Points, PathType Type = PathType.Curved);
