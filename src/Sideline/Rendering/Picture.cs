using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Sideline;

/// <summary>An image in main memory, painted by a function of its pixels or read from an asset.</summary>
public sealed class Picture : IAsset
{
    /// <summary>What a bundle calls pictures.</summary>
    public const string AssetKind = "picture";

    private const int Largest = 8192;

    /// <summary>A picture without anything on it.</summary>
    public Picture(int width, int height)
    {
        Width = width;
        Height = height;
        Pixels = new Rgba[width * height];
    }

    /// <summary>Width in pixels.</summary>
    public int Width { get; }

    /// <summary>Height in pixels.</summary>
    public int Height { get; }

    /// <summary>Row after row from the top left.</summary>
    public Rgba[] Pixels { get; }

    /// <summary>Paints every pixel by a function of its column and row, on several threads.</summary>
    public static Picture Paint(int width, int height, Func<int, int, Rgba> pixel)
    {
        Picture picture = new(width, height);
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
            {
                picture.Pixels[(y * width) + x] = pixel(x, y);
            }
        });
        return picture;
    }

    /// <summary>The picture with every colour multiplied by its alpha, so that soft edges keep no bright rim.</summary>
    internal Picture Premultiplied()
    {
        Picture result = new(Width, Height);
        for (int i = 0; i < Pixels.Length; i++)
        {
            Rgba from = Pixels[i];
            result.Pixels[i] = new Rgba(
                (byte)(from.R * from.A / 255), (byte)(from.G * from.A / 255), (byte)(from.B * from.A / 255), from.A);
        }

        return result;
    }

    /// <summary>Reads what <see cref="Write"/> wrote, or throws an <see cref="InvalidDataException"/>.</summary>
    public static Picture Read(ReadOnlyMemory<byte> bytes)
    {
        using MemoryStream stream = new(bytes.ToArray(), writable: false);
        using BinaryReader reader = new(stream);
        int width = reader.ReadInt32();
        int height = reader.ReadInt32();
        if (width is < 1 or > Largest || height is < 1 or > Largest)
        {
            throw new InvalidDataException($"A picture cannot measure {width} x {height}.");
        }

        Picture picture = new(width, height);
        using ZLibStream packed = new(stream, CompressionMode.Decompress);
        packed.ReadExactly(MemoryMarshal.AsBytes(picture.Pixels.AsSpan()));
        return picture;
    }

    /// <summary>The picture as an asset.</summary>
    public byte[] Write()
    {
        using MemoryStream stream = new();
        using BinaryWriter writer = new(stream);
        writer.Write(Width);
        writer.Write(Height);
        using (ZLibStream packed = new(stream, CompressionLevel.Fastest, leaveOpen: true))
        {
            packed.Write(MemoryMarshal.AsBytes(Pixels.AsSpan()));
        }

        return stream.ToArray();
    }
}
