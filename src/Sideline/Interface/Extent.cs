using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Sideline;

/// <summary>A length on a canvas: units, a share of what is around, or both: "40", "50%", "100%-40".</summary>
/// <param name="Share">The part of the surrounding length, from 0 to 1.</param>
/// <param name="Units">What is added to that.</param>
public readonly record struct Extent(float Share, float Units) : IParsable<Extent>
{
    /// <inheritdoc/>
    public static Extent Parse(string text, IFormatProvider? provider = null)
        => TryParse(text, provider, out Extent extent)
            ? extent
            : throw new FormatException($"\"{text}\" is no length such as \"40\", \"50%\" or \"100%-40\".");

    /// <inheritdoc/>
    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, out Extent result)
    {
        result = default;
        ReadOnlySpan<char> rest = text;
        float share = 0;
        int percent = rest.IndexOf('%');
        if (percent >= 0)
        {
            if (!float.TryParse(rest[..percent], NumberStyles.Float, CultureInfo.InvariantCulture, out share))
            {
                return false;
            }

            rest = rest[(percent + 1)..];
        }

        float units = 0;
        if ((percent < 0 || rest.Length > 0)
            && !float.TryParse(rest, NumberStyles.Float, CultureInfo.InvariantCulture, out units))
        {
            return false;
        }

        result = new Extent(share / 100, units);
        return true;
    }

    /// <summary>The length in units.</summary>
    public float Of(float whole) => (Share * whole) + Units;
}
