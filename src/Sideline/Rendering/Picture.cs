using System.Buffers.Binary;
using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Sideline;

/// <summary>An image in main memory, painted by a function of its pixels or read from an asset.</summary>
public sealed class Picture : IAsset
{
    /// <summary>What a bundle calls pictures.</summary>
    public const string AssetKind = "picture";

    private const int Largest = 8192;

    private readonly BundleItem _packed;
    private readonly Lazy<Rgba[]> _pixels;
    private Task<NativeBlock<Rgba>>? _copies;

    /// <summary>A picture without anything on it.</summary>
    public Picture(int width, int height)
    {
        Width = width;
        Height = height;
        _pixels = new Lazy<Rgba[]>(new Rgba[width * height]);
    }

    private Picture(int width, int height, BundleItem packed)
    {
        Width = width;
        Height = height;
        _packed = packed;
        _pixels = new Lazy<Rgba[]>(() =>
        {
            Rgba[] pixels = GC.AllocateUninitializedArray<Rgba>(width * height);
            Unpack(packed.Bytes, pixels);
            return pixels;
        });
    }

    /// <summary>Width in pixels.</summary>
    public int Width { get; }

    /// <summary>Height in pixels.</summary>
    public int Height { get; }

    /// <summary>
    /// Row after row from the top left. They are unpacked when code first looks at them, and kept from then on; what is
    /// only drawn never needs them here.
    /// </summary>
    public Rgba[] Pixels => _pixels.Value;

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

    /// <summary>How many pictures <see cref="TakeCopies"/> gives.</summary>
    internal int CopyCount => 1 + BitOperations.Log2((uint)Math.Max(Width, Height));

    /// <summary>Has another thread unpack and copy the picture, for whoever takes the copies soon.</summary>
    internal void MakeCopiesBeside() => _copies ??= Task.Run(MakeCopies);

    /// <summary>
    /// The picture and after it, each half as wide and high as the one before, its smaller copies down to one pixel.
    /// They are large, and not kept.
    /// </summary>
    internal NativeBlock<Rgba> TakeCopies()
    {
        Task<NativeBlock<Rgba>>? made = _copies;
        _copies = null;
        return made?.GetAwaiter().GetResult() ?? MakeCopies();
    }

    private NativeBlock<Rgba> MakeCopies()
    {
        int total = 0;
        for (int level = 0; level < CopyCount; level++)
        {
            total += Math.Max(1, Width >> level) * Math.Max(1, Height >> level);
        }

        NativeBlock<Rgba> all = new(total);
        CopyTo(all.Items[..(Width * Height)]);
        int start = 0;
        for (int level = 1; level < CopyCount; level++)
        {
            start = Halve(all, start, Math.Max(1, Width >> (level - 1)), Math.Max(1, Height >> (level - 1)));
        }

        return all;
    }

    /// <summary>The picture with every colour multiplied by its alpha, so that soft edges keep no bright rim.</summary>
    internal NativeBlock<Rgba> Premultiplied()
    {
        NativeBlock<Rgba> result = new(Width * Height);
        CopyTo(result.Items);
        foreach (ref Rgba pixel in result.Items)
        {
            Rgba from = pixel;
            pixel = new Rgba(
                (byte)(from.R * from.A / 255), (byte)(from.G * from.A / 255), (byte)(from.B * from.A / 255), from.A);
        }

        return result;
    }

    /// <summary>Reads what <see cref="Write"/> wrote, or throws an <see cref="InvalidDataException"/>.</summary>
    public static Picture Read(BundleItem item)
    {
        const int HeadLength = 2 * sizeof(int);
        if (item.Length < HeadLength)
        {
            throw new InvalidDataException("A picture lacks its size.");
        }

        ReadOnlySpan<byte> head = item.Read(0, HeadLength).Span;
        int width = BinaryPrimitives.ReadInt32LittleEndian(head);
        int height = BinaryPrimitives.ReadInt32LittleEndian(head[sizeof(int)..]);
        if (width is < 1 or > Largest || height is < 1 or > Largest)
        {
            throw new InvalidDataException($"A picture cannot measure {width} x {height}.");
        }

        return new Picture(width, height, item.From(HeadLength));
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

    /// <summary>Lays a copy of half the size behind a picture, and answers where it begins.</summary>
    private static int Halve(NativeBlock<Rgba> block, int start, int width, int height)
    {
        int end = start + (width * height);
        int halfWidth = Math.Max(1, width / 2);
        int right = width > 1 ? 1 : 0;
        int below = height > 1 ? width : 0;
        Parallel.For(0, Math.Max(1, height / 2), row =>
        {
            Span<Rgba> pixels = block.Items;
            Span<Rgba> into = pixels.Slice(end + (row * halfWidth), halfWidth);
            int from = start + (2 * row * width);
            for (int column = 0; column < into.Length; column++, from += 2)
            {
                int under = from + below;
                into[column] = Mean(pixels[from], pixels[from + right], pixels[under], pixels[under + right]);
            }
        });
        return end;
    }

    private static Rgba Mean(Rgba a, Rgba b, Rgba c, Rgba d) => new(
        (byte)((a.R + b.R + c.R + d.R + 2) / 4),
        (byte)((a.G + b.G + c.G + d.G + 2) / 4),
        (byte)((a.B + b.B + c.B + d.B + 2) / 4),
        (byte)((a.A + b.A + c.A + d.A + 2) / 4));

    private static unsafe void Unpack(ReadOnlyMemory<byte> packed, Span<Rgba> into)
    {
        fixed (byte* first = packed.Span)
        {
            using UnmanagedMemoryStream stream = new(first, packed.Length);
            using ZLibStream unpacked = new(stream, CompressionMode.Decompress);
            unpacked.ReadExactly(MemoryMarshal.AsBytes(into));
        }
    }

    private void CopyTo(Span<Rgba> into)
    {
        if (_packed.Length == 0 || _pixels.IsValueCreated)
        {
            Pixels.CopyTo(into);
        }
        else
        {
            Unpack(_packed.Bytes, into);
        }
    }
}
