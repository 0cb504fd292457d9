using System.Runtime.InteropServices;
using StbImageSharp;
using StbImageWriteSharp;

namespace Sideline;

/// <summary>Pictures as the files that other programs know.</summary>
public static class PictureFile
{
    private const int JpegQuality = 75;

    /// <summary>The picture in a PNG, JPEG, BMP or GIF file; none when it is no such file.</summary>
    public static Picture? Read(byte[] file)
    {
        try
        {
            ImageResult image = ImageResult.FromMemory(file, StbImageSharp.ColorComponents.RedGreenBlueAlpha);
            Picture picture = new(image.Width, image.Height);
            MemoryMarshal.Cast<byte, Rgba>(image.Data).CopyTo(picture.Pixels);
            return picture;
        }
        catch (Exception error) when (error is InvalidOperationException or IndexOutOfRangeException
            or ArgumentException or EndOfStreamException)
        {
            return null;
        }
    }

    /// <summary>A JPEG file; alpha is lost.</summary>
    public static byte[] ToJpeg(Picture picture)
    {
        using MemoryStream file = new();
        byte[] pixels = MemoryMarshal.AsBytes(picture.Pixels.AsSpan()).ToArray();
        new ImageWriter().WriteJpg(
            pixels, picture.Width, picture.Height, StbImageWriteSharp.ColorComponents.RedGreenBlueAlpha, file,
            JpegQuality);
        return file.ToArray();
    }
}
