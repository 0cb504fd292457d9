using System.Numerics;
using Sideline;

/// <summary>A translucent body that shows a place or a range in a running match. There is nothing to see yet.</summary>
public sealed partial class DebugShape
{
    private static readonly DebugShape s_unseen = new();

    public static DebugShape Sphere(string id, float radius, Vector3 position) => s_unseen;

    public DebugShape Color(Color color) => this;
}
