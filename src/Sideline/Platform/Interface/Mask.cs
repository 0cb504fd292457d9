namespace Sideline.Platform;

/// <summary>A picture of coverage only, 0..1 per pixel: a glyph, a vector shape, a stencil.</summary>
internal sealed class Mask(int width, int height)
{
    public readonly int Width = width, Height = height;
    public readonly float[] Cover = new float[width * height];

    public float At(int x, int y) => x < 0 || y < 0 || x >= Width || y >= Height ? 0 : Cover[y * Width + x];

    /// <summary>
    /// Makes the covered area thicker by `radius` pixels with round corners: bold weights, outlines, sticker edges.
    /// </summary>
    public Mask Grow(float radius)
    {
        if (radius <= 0)
        {
            return this;
        }

        var distance = Distance();
        var result = new Mask(Width, Height);
        for (int i = 0; i < distance.Length; i++)
        {
            result.Cover[i] = Math.Clamp(radius + .5f - distance[i], 0, 1);
        }

        return result;
    }

    /// <summary>Averages blocks of factor x factor pixels.</summary>
    public Mask Shrink(int factor)
    {
        if (factor == 1)
        {
            return this;
        }

        var result = new Mask(Width / factor, Height / factor);
        for (int y = 0; y < result.Height; y++)
        {
            for (int x = 0; x < result.Width; x++)
            {
                float sum = 0;
                for (int dy = 0; dy < factor; dy++)
                {
                    for (int dx = 0; dx < factor; dx++)
                    {
                        sum += Cover[(y * factor + dy) * Width + x * factor + dx];
                    }
                }

                result.Cover[y * result.Width + x] = sum / (factor * factor);
            }
        }
        return result;
    }

    public Bitmap ToBitmap()
    {
        var bitmap = new Bitmap(Width, Height);
        for (int i = 0; i < Cover.Length; i++)
        {
            bitmap.Pixels[i] = (uint)(Math.Clamp(Cover[i], 0, 1) * 255 + .5f) * 0x01010101u;
        }

        return bitmap;
    }

    /// <summary>
    /// Distance in pixels from each pixel to the covered area (0 inside): two passes of lower envelopes of parabolas.
    /// </summary>
    private float[] Distance()
    {
        const float far = 1e9f;
        var field = new float[Cover.Length];
        for (int i = 0; i < field.Length; i++)
        {
            float missing = .5f - Cover[i];
            field[i] = Cover[i] <= 0 ? far : missing > 0 ? missing * missing : 0;
        }
        int longest = Math.Max(Width, Height);
        var line = new float[longest];
        var hull = new int[longest];
        var border = new float[longest + 1];
        for (int x = 0; x < Width; x++)
        {
            Envelope(field, x, Width, Height, line, hull, border);
        }

        for (int y = 0; y < Height; y++)
        {
            Envelope(field, y * Width, 1, Width, line, hull, border);
        }

        for (int i = 0; i < field.Length; i++)
        {
            field[i] = MathF.Sqrt(field[i]);
        }

        return field;
    }

    private static void Envelope(
        float[] field, int start, int step, int length, float[] line, int[] hull, float[] border)
    {
        for (int i = 0; i < length; i++)
        {
            line[i] = field[start + i * step];
        }

        int k = 0;
        hull[0] = 0;
        border[0] = float.MinValue;
        border[1] = float.MaxValue;
        for (int q = 1; q < length; q++)
        {
            float meet;
            while (true)
            {
                int r = hull[k];
                meet = (line[q] - line[r] + (float)q * q - (float)r * r) / (2f * (q - r));
                if (meet > border[k] || k == 0)
                {
                    break;
                }

                k--;
            }
            if (meet <= border[k])
            { hull[k] = q; border[k + 1] = float.MaxValue; continue; }
            hull[++k] = q;
            border[k] = meet;
            border[k + 1] = float.MaxValue;
        }
        for (int q = 0, j = 0; q < length; q++)
        {
            while (border[j + 1] < q)
            {
                j++;
            }

            float d = q - hull[j];
            field[start + q * step] = d * d + line[hull[j]];
        }
    }
}
