namespace Sideline;

/// <summary>
/// Lays a colour over the scenery that the camera on its object shows. Figures and effects stay clear.
/// </summary>
public sealed class ScreenOverlay : Component
{
    /// <summary>What lies over the scenery at full intensity; its alpha says how much of that it hides.</summary>
    public Color Color { get; set; } = new(0, 0, 0);

    /// <summary>From 0, which cannot be seen, to 1.</summary>
    public float Intensity { get; set; }
}
