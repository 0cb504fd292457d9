using System.Globalization;
using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>Colours, and painting them over each other with soft edges.</summary>
internal static class Ink
{
    /// <summary>Reads a colour such as 0xff5a1f.</summary>
    public static Vector3 Hex(int rgb) => new Vector3(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255) / 255;

    public static bool TryParse(string text, out Vector3 colour)
    {
        bool valid = int.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out int rgb);
        colour = Hex(rgb);
        return valid && text.Length == 6;
    }

    /// <summary>How much of a pixel a shape covers, from the distance to its edge.</summary>
    public static float Cover(float distance, float pixelSize) => Math.Clamp(0.5f - distance / pixelSize, 0, 1);

    /// <summary>Paints a colour over a see-through layer (xyz colour, w opacity).</summary>
    public static Vector4 Over(Vector4 layer, Vector3 colour, float amount)
    {
        amount = Math.Clamp(amount, 0, 1);
        float below = layer.W * (1 - amount);
        float opacity = amount + below;
        if (opacity < 1e-4f)
        {
            return Vector4.Zero;
        }

        var mixed = (colour * amount + new Vector3(layer.X, layer.Y, layer.Z) * below) / opacity;
        return new Vector4(mixed, opacity);
    }

    public static Rgba ToPixel(Vector4 layer) =>
        new(Rgba.ToByte(layer.X), Rgba.ToByte(layer.Y), Rgba.ToByte(layer.Z), Rgba.ToByte(layer.W));
}
