using Sideline;

/// <summary>Colours as texts, for coloured words inside a label.</summary>
public static class ColorExtension
{
    /// <summary>A part of a colour as a byte, rounded down.</summary>
    public static byte ToByte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255);

    /// <summary>"#" and six hexadecimal digits; alpha is left out.</summary>
    public static string ToHex(this Color color)
        => $"#{ToByte(color.Red):X2}{ToByte(color.Green):X2}{ToByte(color.Blue):X2}";
}
