using Sideline;

namespace Zanra;

/// <summary>The colour that a countdown's bar has between two values.</summary>
[TemplateRecord]
public sealed class SliderSegment
{
    public float min;
    public float max;
    public Color color;

    public bool IsWithinRange(float value) => min <= value && value <= max;
}
