using System.Buffers.Binary;

namespace Sideline;

/// <summary>
/// A video without sound: "SLV1" and the frames a second, then for each frame its length in bytes and a JPEG or PNG
/// file. Numbers have four bytes, the lowest first.
/// </summary>
public sealed class VideoFile
{
    private const int NumberSize = sizeof(int);

    private readonly List<ReadOnlyMemory<byte>> _frames = [];

    private VideoFile(int rate)
    {
        Rate = rate;
    }

    /// <summary>Frames a second.</summary>
    public int Rate { get; }

    /// <summary>How many frames there are; at least one.</summary>
    public int Count => _frames.Count;

    private static ReadOnlySpan<byte> Mark => "SLV1"u8;

    /// <summary>Finds the frames of a file, or answers none if it is no whole video.</summary>
    public static VideoFile? Read(ReadOnlyMemory<byte> file)
    {
        if (!file.Span.StartsWith(Mark))
        {
            return null;
        }

        file = file[Mark.Length..];
        VideoFile video = new(TakeNumber(ref file));
        while (!file.IsEmpty)
        {
            int length = TakeNumber(ref file);
            if (length <= 0 || length > file.Length)
            {
                return null;
            }

            video._frames.Add(file[..length]);
            file = file[length..];
        }

        return video is { Rate: > 0, Count: > 0 } ? video : null;
    }

    /// <summary>The file that shows pictures at so many a second.</summary>
    public static byte[] Write(int rate, IEnumerable<Picture> frames)
    {
        using MemoryStream file = new();
        using BinaryWriter writer = new(file);
        writer.Write(Mark);
        writer.Write(rate);
        foreach (byte[] frame in frames.Select(PictureFile.ToJpeg))
        {
            writer.Write(frame.Length);
            writer.Write(frame);
        }

        return file.ToArray();
    }

    /// <summary>Unpacks a frame, or answers none if it is damaged.</summary>
    public Picture? Frame(int index) => PictureFile.Read(_frames[index].ToArray());

    private static int TakeNumber(ref ReadOnlyMemory<byte> file)
    {
        BinaryPrimitives.TryReadInt32LittleEndian(file.Span, out int number);
        file = file[Math.Min(NumberSize, file.Length)..];
        return number;
    }
}
