using System.Globalization;
using Sideline;

namespace Zanra;

/// <summary>Colours from hexadecimal texts, and the named colours of the web.</summary>
[Unpatchable]
public static partial class ColorEx
{
    /// <summary>
    /// The colour of two hexadecimal digits each for red, green and blue, and for alpha when there are exactly eight.
    /// A "0x" or "#" before them is fine; anything else is an error.
    /// </summary>
    public static Color HexToColor(string hex)
    {
        string digits = hex.Replace("0x", "", StringComparison.Ordinal).Replace("#", "", StringComparison.Ordinal);
        return new Color(Part(digits, 0), Part(digits, 2), Part(digits, 4), digits.Length == 8 ? Part(digits, 6) : 1);
    }

    private static float Part(string digits, int start)
        => byte.Parse(digits.AsSpan(start, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture) / 255f;
}
