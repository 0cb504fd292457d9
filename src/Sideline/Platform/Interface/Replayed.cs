namespace Sideline.Platform;

/// <summary>A widget's triangles on their way to the screen.</summary>
internal readonly record struct Replayed(Recording Recording, Look Look)
{
    /// <summary>What the triangles can touch, in pixels.</summary>
    public Box Bounds => Look.Around(Recording.Bounds);
}
