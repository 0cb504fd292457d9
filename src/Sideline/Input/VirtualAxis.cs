namespace Sideline;

/// <summary>An axis with a name of its own: pairs of keys, sticks, or both.</summary>
public sealed class VirtualAxis
{
    // A stick at rest is rarely exactly in the middle.
    private const float DeadZone = 0.15f;

    internal List<(Key Negative, Key Positive)> Keys { get; } = [];

    internal List<(PadAxis Axis, float Sign)> Sticks { get; } = [];

    internal float Read(InputState input)
    {
        float value = 0;
        foreach ((Key negative, Key positive) in Keys)
        {
            value += (input.IsPlayed(positive) ? 1 : 0) - (input.IsPlayed(negative) ? 1 : 0);
        }

        foreach ((PadAxis axis, float sign) in Sticks)
        {
            float tilt = input.Stick(axis) * sign;
            value += MathF.Abs(tilt) < DeadZone ? 0 : tilt;
        }

        return Math.Clamp(value, -1, 1);
    }
}
