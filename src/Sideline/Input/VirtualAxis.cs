namespace Sideline;

/// <summary>An axis with a name of its own: pairs of keys, sticks, or both.</summary>
public sealed class VirtualAxis
{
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
            value += input.PlayedStick(axis) * sign;
        }

        return Math.Clamp(value, -1, 1);
    }
}
