using Sideline;

namespace Zanra;

/// <summary>Names whose connection a sign is about, for scripts that show it.</summary>
public sealed class LatencyDisplay : Component
{
    public DrawingView? image;
    public Character? target;
    public float maxLatency = 0.2f;
}
