using Sideline;

namespace Zanra;

/// <summary>A flat slice of a circle on the floor around its object, shown while the component is enabled.</summary>
public sealed class CircularSectorMeshRenderer : Component
{
    /// <summary>The opening in degrees; a negative one opens the other way round.</summary>
    public float degree = 180;

    /// <summary>Where the slice begins, in degrees from the x axis toward the z axis.</summary>
    public float beginOffsetDegree;

    /// <summary>In metres.</summary>
    public float radius = 10;

    /// <summary>What draws the slice, and gives it its colour.</summary>
    public FloorRing slice = null!;

    protected override void OnEnabled() => slice.Enabled = true;

    protected override void OnDisabled() => slice.Enabled = false;

    protected override void OnFrame()
    {
        slice.Radius = slice.Width = radius;
        slice.Begin = beginOffsetDegree + MathF.Min(degree, 0);
        slice.Opening = MathF.Abs(degree);
    }
}
