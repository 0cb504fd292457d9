using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Sideline;

/// <summary>A point of a curve, written as "time value" or "time value in out".</summary>
/// <param name="Time">Where it lies.</param>
/// <param name="Value">What the curve is there.</param>
/// <param name="In">The slope with which the curve arrives.</param>
/// <param name="Out">The slope with which it leaves; when it is infinite the value jumps at the next key.</param>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0) : IParsable<CurveKey>
{
    /// <inheritdoc/>
    public static CurveKey Parse(string text, IFormatProvider? provider = null)
        => TryParse(text, provider, out CurveKey key)
            ? key
            : throw new FormatException(
                $"\"{text}\" should be a time and a value such as \"0.5 1\", or with the two slopes \"0.5 1 0 0\".");

    /// <inheritdoc/>
    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? provider, out CurveKey result)
    {
        string[] parts = text?.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries) ?? [];
        float[] numbers = new float[4];
        bool isKey = parts.Length is 2 or 4;
        for (int i = 0; isKey && i < parts.Length; i++)
        {
            isKey = float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]);
        }

        result = isKey ? new CurveKey(numbers[0], numbers[1], numbers[2], numbers[3]) : default;
        return isKey;
    }
}
