using System.Numerics;

namespace Sideline;

/// <summary>A colour of four bytes.</summary>
/// <param name="R">Red.</param>
/// <param name="G">Green.</param>
/// <param name="B">Blue.</param>
/// <param name="A">Opacity.</param>
public readonly record struct Rgba(byte R, byte G, byte B, byte A)
{
    /// <summary>A part from 0 to 1 as a byte.</summary>
    public static byte ToByte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255);

    /// <summary>A colour of parts from 0 to 1.</summary>
    public static Rgba From(Vector3 colour, byte alpha = 255) =>
        new(ToByte(colour.X), ToByte(colour.Y), ToByte(colour.Z), alpha);
}
