using System.Globalization;
using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>Colours, and painting them over each other with soft edges.</summary>
internal static class Ink
{
    /// <summary>Reads a colour such as 0xff5a1f.</summary>
    public static Vector3 Hex(int rgb) => new Vector3(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255) / 255;

    /// <summary>Reads a colour such as ff5a1f out of a text.</summary>
    public static Vector3 Read(TextLine line, int word)
        => line.Word(word).Length == 6
            && int.TryParse(line.Word(word), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out int rgb)
            ? Hex(rgb)
            : throw line.Error($"\"{line.Word(word)}\" is no colour such as ff8040.", word);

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

        Vector3 mixed = (colour * amount + new Vector3(layer.X, layer.Y, layer.Z) * below) / opacity;
        return new Vector4(mixed, opacity);
    }

    public static Rgba ToPixel(Vector4 layer) =>
        new(Rgba.ToByte(layer.X), Rgba.ToByte(layer.Y), Rgba.ToByte(layer.Z), Rgba.ToByte(layer.W));
}
