using System.Collections;
using System.Numerics;
using QRCoder;
using Sideline;

/// <content>Pictures of the screen, QR codes, and files in the folder of the player.</content>
public static partial class CommonFunc
{
    private const int CodeSize = 256;

    /// <summary>The folder of the player.</summary>
    public static string GetDefaultFilePath() => Folders.Data + "/";

    /// <summary>Whether there is a file of a name in the folder of the player.</summary>
    public static bool IsFileExist(string name) => File.Exists(GetDefaultFilePath() + name);

    /// <summary>Whether there is a file.</summary>
    public static bool IsFileExistByPath(string path) => File.Exists(path);

    /// <summary>Deletes a file if there is one.</summary>
    public static void DeleteFile(string path)
    {
        if (File.Exists(path))
        {
            File.Delete(path);
        }
    }

    /// <summary>An empty picture of a rectangle's size.</summary>
    public static Picture CreateTexture2D(Vector4 rect) => new((int)rect.Z, (int)rect.W);

    /// <summary>Takes a picture of a part of the screen into a JPEG file, and calls back once it is there.</summary>
    /// <param name="fileName">The file with its folder.</param>
    /// <param name="texture">Takes the picture.</param>
    /// <param name="rect">Left, bottom, width and height in pixels.</param>
    /// <param name="done">Called at the end.</param>
    public static IEnumerator CaptureByRect(string fileName, Picture texture, Vector4 rect, Action? done)
    {
        yield return Wait.EndOfFrame;
        DeleteFile(fileName);
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        if (ReadScreen() is { } screen)
        {
            Cut(screen, (int)rect.X, screen.Height - (int)rect.Y - texture.Height, texture);
        }

        SafeFile.Write(fileName, PictureFile.ToJpeg(texture), survivesPowerCut: false);
        done?.Invoke();
    }

    /// <summary>
    /// Takes a picture of the screen into a file in the folder of the player, and opens the window for sharing it.
    /// </summary>
    public static IEnumerator CaptureByEngine(string fileName)
    {
        yield return Wait.EndOfFrame;
        string file = GetDefaultFilePath() + fileName;
        DeleteFile(file);
        if (ReadScreen() is { } screen)
        {
            SafeFile.Write(file, PictureFile.ToJpeg(screen), survivesPowerCut: false);
            KoPOPWINMgr.ShowPOPWin(new ShareWinContext(file));
        }
    }

    /// <summary>A picture in another size, also written to a JPEG file.</summary>
    public static Picture ScaleTexture(Picture source, int width, int height, string savePath)
    {
        Picture scaled = Picture.Paint(width, height, (x, y) => Sample(source, (float)x / width, (float)y / height));
        SafeFile.Write(savePath, PictureFile.ToJpeg(scaled), survivesPowerCut: false);
        return scaled;
    }

    /// <summary>The code on the card that players share, or none if the build names no address that it leads to.</summary>
    public static Picture? CreateQRCode()
    {
        if (Zanra.Engine.PatchMgr.Inst.GetBuildConfig("share_url") is not { Length: > 0 } address)
        {
            return null;
        }

        Picture picture = new(CodeSize, CodeSize);
        Encode(address, CodeSize, CodeSize).CopyTo(picture.Pixels, 0);
        return picture;
    }

    /// <summary>The pixels of a QR code for a text.</summary>
    public static Rgba[] Encode(string text, int width, int height)
    {
        using QRCodeData code = new QRCodeGenerator().CreateQrCode(text, QRCodeGenerator.ECCLevel.L);
        int modules = code.ModuleMatrix.Count;
        Rgba[] pixels = new Rgba[width * height];
        for (int i = 0; i < pixels.Length; i++)
        {
            bool isDark = code.ModuleMatrix[i / width * modules / height][i % width * modules / width];
            pixels[i] = isDark ? new Rgba(0, 0, 0, 255) : new Rgba(255, 255, 255, 255);
        }

        return pixels;
    }

    private static Picture? ReadScreen()
    {
        Picture? screen = Engine.Current.ScreenReader?.Invoke();
        if (screen is null)
        {
            Log.WarnOnce("There is no screen to take a picture of.");
        }

        return screen;
    }

    private static void Cut(Picture from, int left, int top, Picture into)
    {
        for (int y = Math.Max(0, -top); y < into.Height && top + y < from.Height; y++)
        {
            int start = Math.Max(0, -left);
            int length = Math.Min(into.Width, from.Width - left) - start;
            if (length > 0)
            {
                from.Pixels.AsSpan(((top + y) * from.Width) + left + start, length)
                    .CopyTo(into.Pixels.AsSpan((y * into.Width) + start));
            }
        }
    }

    private static Rgba Sample(Picture source, float u, float v)
    {
        float x = Math.Clamp((u * source.Width) - 0.5f, 0, source.Width - 1);
        float y = Math.Clamp((v * source.Height) - 0.5f, 0, source.Height - 1);
        Vector4 top = Vector4.Lerp(At((int)x, (int)y), At((int)x + 1, (int)y), x - (int)x);
        Vector4 bottom = Vector4.Lerp(At((int)x, (int)y + 1), At((int)x + 1, (int)y + 1), x - (int)x);
        Vector4 mixed = Vector4.Lerp(top, bottom, y - (int)y) + new Vector4(0.5f);
        return new Rgba((byte)mixed.X, (byte)mixed.Y, (byte)mixed.Z, (byte)mixed.W);

        Vector4 At(int column, int row)
        {
            Rgba pixel =
                source.Pixels[(Math.Min(row, source.Height - 1) * source.Width) + Math.Min(column, source.Width - 1)];
            return new Vector4(pixel.R, pixel.G, pixel.B, pixel.A);
        }
    }
}
