using System.Diagnostics.CodeAnalysis;

namespace Sideline;

/// <summary>
/// Any number of layers: what a camera draws or a ray can hit. Written as "Floor, Walls", "All" or "None".
/// </summary>
public readonly record struct LayerMask(uint Bits) : IParsable<LayerMask>
{
    /// <summary>The mask of every layer.</summary>
    public static LayerMask All { get; } = new(uint.MaxValue);

    /// <summary>The mask of one layer.</summary>
    public static implicit operator LayerMask(Layer layer) => new(layer.Mask);

    /// <summary>The layers of both.</summary>
    public static LayerMask operator |(LayerMask left, LayerMask right) => new(left.Bits | right.Bits);

    /// <summary>The layers that both have.</summary>
    public static LayerMask operator &(LayerMask left, LayerMask right) => new(left.Bits & right.Bits);

    /// <summary>All the other layers.</summary>
    public static LayerMask operator ~(LayerMask mask) => new(~mask.Bits);

    /// <summary>Whether a layer is among these.</summary>
    public bool Has(Layer layer) => (Bits & layer.Mask) != 0;

    /// <inheritdoc/>
    public static LayerMask Parse(string text, IFormatProvider? provider = null)
    {
        LayerMask mask = default;
        foreach (string name in text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            mask |= name == "All" ? All : name == "None" ? default : Layer.Parse(name, provider);
        }

        return mask;
    }

    /// <inheritdoc/>
    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, out LayerMask result)
    {
        try
        {
            result = text is null ? default : Parse(text, provider);
            return text is not null;
        }
        catch (FormatException)
        {
            result = default;
            return false;
        }
    }
}
