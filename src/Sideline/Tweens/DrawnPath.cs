using System.Numerics;

namespace Sideline;

/// <summary>A way that a template lays down, for a tween on the same object to follow.</summary>
public sealed class DrawnPath : Component
{
    /// <summary>The points in order.</summary>
    public List<Vector3> Points = [];

    /// <summary>How they are joined.</summary>
    public PathType Type = PathType.Curved;

    /// <summary>Whether the points count from where the object stands.</summary>
    public bool IsRelative;
}
