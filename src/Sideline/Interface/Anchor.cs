using System.Diagnostics.CodeAnalysis;

namespace Sideline;

/// <summary>The corner, side or middle that something is measured from: "top left", "bottom", "centre".</summary>
/// <param name="Across">-1 left, 0 middle, 1 right.</param>
/// <param name="Down">-1 top, 0 middle, 1 bottom.</param>
public readonly record struct Anchor(int Across, int Down) : IParsable<Anchor>
{
    /// <summary>The upper left corner.</summary>
    public static Anchor TopLeft { get; } = new(-1, -1);

    /// <inheritdoc/>
    public static Anchor Parse(string text, IFormatProvider? provider = null)
        => TryParse(text, provider, out Anchor anchor)
            ? anchor
            : throw new FormatException($"\"{text}\" is no place such as \"top left\", \"bottom\" or \"centre\".");

    /// <inheritdoc/>
    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, out Anchor result)
    {
        result = default;
        foreach (string word in (text ?? "?").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            switch (word)
            {
                case "left":
                    result = result with { Across = -1 };
                    break;
                case "right":
                    result = result with { Across = 1 };
                    break;
                case "top":
                    result = result with { Down = -1 };
                    break;
                case "bottom":
                    result = result with { Down = 1 };
                    break;
                case "centre":
                    break;
                default:
                    return false;
            }
        }

        return true;
    }

    /// <summary>The point on a stretch that lies so far inward from one of its sides, or beyond its middle.</summary>
    internal static float Spot(int side, float start, float whole, float inward) => side switch
    {
        < 0 => start + inward,
        > 0 => start + whole - inward,
        _ => start + (whole / 2) + inward,
    };
}
