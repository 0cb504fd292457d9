using System.Numerics;
using Raylib_cs;

namespace Sideline.Platform;

/// <summary>
/// Player portraits (drawn once by the 3D side on transparent ground), trimmed and scaled to the pixel size they are
/// shown at.
/// </summary>
internal sealed unsafe class PictureCache(Atlas atlas, string folder)
{
    private sealed record Source(int Width, int Height, Vector4[] Pixels);

    private readonly Dictionary<string, Source> _sources = [];
    private readonly Dictionary<(string, int), Sprite> _cache = [];
    private int _generation;

    /// <summary>Width divided by height of the trimmed picture.</summary>
    public float Shape(string name) => (float)Load(name).Width / Load(name).Height;

    public Sprite Get(string name, int pixelHeight)
    {
        if (_generation != atlas.Generation)
        {
            _cache.Clear();
        }

        _generation = atlas.Generation;
        if (_cache.TryGetValue((name, pixelHeight), out Sprite sprite))
        {
            return sprite;
        }

        Source source = Load(name);
        int width = Math.Max(1, (int)MathF.Round(pixelHeight * Shape(name)));
        var bitmap = new Bitmap(width, pixelHeight);
        Parallel.For(0, pixelHeight, y =>
        {
            for (int x = 0; x < width; x++)
            {
                bitmap.Pixels[y * width + x] =
                    Average(source, (float)source.Width / width, (float)source.Height / pixelHeight, x, y);
            }
        });
        return _cache[(name, pixelHeight)] = atlas.Add(bitmap, Vector2.Zero);
    }

    private static uint Average(Source source, float stepX, float stepY, int x, int y)
    {
        float x0 = x * stepX, x1 = x0 + Math.Max(1, stepX), y0 = y * stepY, y1 = y0 + Math.Max(1, stepY), total = 0;
        Vector4 sum = Vector4.Zero;
        for (int sy = (int)y0; sy < y1 && sy < source.Height; sy++)
        {
            float weightY = Math.Min(y1, sy + 1) - Math.Max(y0, sy);
            for (int sx = (int)x0; sx < x1 && sx < source.Width; sx++)
            {
                float weight = weightY * (Math.Min(x1, sx + 1) - Math.Max(x0, sx));
                sum += source.Pixels[sy * source.Width + sx] * weight;
                total += weight;
            }
        }
        sum = sum / total * 255 + new Vector4(.5f);
        return (uint)sum.X | (uint)sum.Y << 8 | (uint)sum.Z << 16 | (uint)sum.W << 24;
    }

    private Source Load(string name)
    {
        if (_sources.TryGetValue(name, out Source? source))
        {
            return source;
        }

        Image image = Raylib.LoadImage(Path.Combine(folder, name + ".png"));
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        var bytes = (byte*)image.Data;
        int left = image.Width, right = 0, top = image.Height, bottom = 0;
        for (int y = 0; y < image.Height; y++)
        {
            for (int x = 0; x < image.Width; x++)
            {
                if (bytes[(y * image.Width + x) * 4 + 3] < 16)
                {
                    continue;
                }

                (left, right) = (Math.Min(left, x), Math.Max(right, x + 1));
                (top, bottom) = (Math.Min(top, y), Math.Max(bottom, y + 1));
            }
        }
        int width = right - left, height = bottom - top;
        var pixels = new Vector4[width * height];
        for (int i = 0; i < pixels.Length; i++)
        {
            byte* p = bytes + ((i / width + top) * image.Width + i % width + left) * 4;
            float alpha = p[3] / 255f;
            pixels[i] = new Vector4(p[0] / 255f * alpha, p[1] / 255f * alpha, p[2] / 255f * alpha, alpha);
        }
        Raylib.UnloadImage(image);
        return _sources[name] = new Source(width, height, pixels);
    }
}
