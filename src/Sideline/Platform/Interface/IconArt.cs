using System.Globalization;
using System.Numerics;

namespace Sideline.Platform;

/// <summary>
/// An icon as layers of paint. <see cref="IconSet"/> says how they are written. A sticker gets its shading, highlight and
/// ink outline here, the same for all.
/// </summary>
internal sealed class IconArt(bool isSticker)
{
    private const float Margin = 8;   // room for the ink outline, in grid units
    private const float InkWidth = 5.5f;
    private static readonly Vector2 Light = new(-4, -5.5f);

    private sealed record Layer(
        string Paint, bool Inside, float Line, VectorPath? Path, (float Size, Vector2 At, string Text) Letters);

    private readonly List<Layer> _layers = [];

    public bool IsSticker => isSticker;

    /// <summary>Reads the words of a line, which paints over all that was added before.</summary>
    public void Add(string[] words) => _layers.Add(Read(words));

    private static Layer Read(string[] words)
    {
        int next = 0;
        float Number() => float.Parse(words[next++], CultureInfo.InvariantCulture);
        bool inside = words[0] == "in";
        if (inside)
        {
            next++;
        }

        string paint = words[next++];
        if (words[next] == "text")
        {
            next++;
            float size = Number();
            return new Layer(paint, inside, 0, null, (size, new Vector2(Number(), Number()), words[next]));
        }
        float line = 0;
        if (words[next] == "line")
        { next++; line = Number(); }
        return new Layer(paint, inside, line, new VectorPath(string.Join(' ', words[next..])), default);
    }

    /// <summary>Paints the icon so that its grid is `pixels` wide, in the middle of a picture with a margin.</summary>
    /// <param name="pixels">The width of the 100 x 100 grid.</param>
    /// <param name="colour">Finds a colour by its name.</param>
    /// <param name="letterFont">The face of its letters, for those that have some.</param>
    /// <param name="canvas">Kept for the next: it takes megabytes for a moment, and a new screen bakes dozens.</param>
    public Bitmap Paint(int pixels, Func<string, Color> colour, FontFile? letterFont, ref Vector4[] canvas)
    {
        int factor = Math.Clamp((int)MathF.Ceiling(220f / pixels), 2, 8);
        int margin = (int)MathF.Ceiling(pixels * Margin / 100);
        int side = (pixels + 2 * margin) * factor;
        float scale = pixels * factor / 100f;
        var offset = new Vector2(margin * factor / scale);
        if (canvas.Length < side * side)
        {
            canvas = new Vector4[side * side];
        }

        // Premultiplied.
        Span<Vector4> picture = canvas.AsSpan(0, side * side);
        picture.Clear();
        var mask = new Mask(side, side);
        foreach (Layer layer in _layers)
        {
            Array.Clear(mask.Cover);
            Paint(picture, mask, scale, offset, layer, isSticker, colour, letterFont);
        }

        if (isSticker)
        {
            AddInk(picture, mask, InkWidth * scale, colour("ink"));
        }

        return Shrink(picture, side, factor);
    }

    private static void Paint(
        Span<Vector4> picture, Mask mask, float scale, Vector2 offset, Layer layer, bool shaded, Func<string, Color> colour,
        FontFile? letterFont)
    {
        if (layer.Path == null)
        {
            DrawLetters(
                mask, scale, offset, layer.Letters, letterFont ?? throw new FormatException("There are no letters here."));
        }
        else if (layer.Line > 0)
        {
            layer.Path.StrokeInto(mask, layer.Line, scale, offset);
        }
        else
        {
            layer.Path.FillInto(mask, scale, offset);
        }

        bool cut = layer.Paint == "cut";

        // Signs are baked white and tinted when drawn.
        Color c = cut ? default(Color) : shaded ? colour(layer.Paint) : Color.White;
        var flat = new Vector4(c.Red, c.Green, c.Blue, 1);
        var dark = Vector4.Lerp(flat, new Vector4(.20f, .06f, .36f, 1), .36f);
        var bright = Vector4.Lerp(flat, new Vector4(1, .98f, .90f, 1), .48f);
        int lightX = (int)(Light.X * scale), lightY = (int)(Light.Y * scale);
        bool shade = shaded && layer.Path != null && layer.Line == 0;
        for (int y = 0; y < mask.Height; y++)
        {
            for (int x = 0; x < mask.Width; x++)
            {
                int i = y * mask.Width + x;
                float cover = mask.Cover[i];
                if (cover <= 0)
                {
                    continue;
                }

                if (layer.Inside)
                {
                    cover *= picture[i].W;
                }

                Vector4 tone = flat;
                if (shade)
                {
                    // Towards the light the shape ends soon: a bright rim. Away from it: a shadow crescent.
                    if (mask.At(x - lightX, y - lightY) < .5f)
                    {
                        tone = dark;
                    }
                    else if (mask.At(x + lightX * 2 / 3, y + lightY * 2 / 3) < .5f)
                    {
                        tone = bright;
                    }
                }
                picture[i] = cut ? picture[i] * (1 - cover) : picture[i] * (1 - cover) + tone * cover;
            }
        }
    }

    private static void DrawLetters(
        Mask mask, float scale, Vector2 offset, (float Size, Vector2 At, string Text) letters, FontFile letterFont)
    {
        float em = letters.Size * scale, weight = em * .035f;
        float width = letters.Text.Sum(c => letterFont.Width(c)) * em;
        float pen = (letters.At.X + offset.X) * scale - width / 2;
        float baseline = (letters.At.Y + offset.Y) * scale + letterFont.CapHeight * em / 2;
        foreach (char letter in letters.Text)
        {
            (Mask? glyph, int left, int top, float _) = letterFont.Draw(letter, em);
            for (int y = 0; y < glyph.Height; y++)
            {
                for (int x = 0; x < glyph.Width; x++)
                {
                    int px = (int)pen + left + x, py = (int)baseline + top + y;
                    if (px < 0 || py < 0 || px >= mask.Width || py >= mask.Height)
                    {
                        continue;
                    }

                    mask.Cover[py * mask.Width + px] =
                        Math.Max(mask.Cover[py * mask.Width + px], glyph.Cover[y * glyph.Width + x]);
                }
            }
            pen += letterFont.Width(letter) * em;
        }
        mask.Grow(weight).Cover.CopyTo(mask.Cover, 0);
    }

    private static void AddInk(Span<Vector4> picture, Mask silhouette, float width, Color colour)
    {
        for (int i = 0; i < picture.Length; i++)
        {
            silhouette.Cover[i] = picture[i].W;
        }

        Mask grown = silhouette.Grow(width);
        var ink = new Vector4(colour.Red, colour.Green, colour.Blue, 1);
        for (int i = 0; i < picture.Length; i++)
        {
            picture[i] += ink * (grown.Cover[i] * (1 - picture[i].W));
        }
    }

    private static Bitmap Shrink(ReadOnlySpan<Vector4> picture, int side, int factor)
    {
        var bitmap = new Bitmap(side / factor, side / factor);
        for (int y = 0; y < bitmap.Height; y++)
        {
            for (int x = 0; x < bitmap.Width; x++)
            {
                Vector4 sum = Vector4.Zero;
                for (int dy = 0; dy < factor; dy++)
                {
                    for (int dx = 0; dx < factor; dx++)
                    {
                        sum += picture[(y * factor + dy) * side + x * factor + dx];
                    }
                }

                sum = Vector4.Clamp(sum / (factor * factor), Vector4.Zero, Vector4.One) * 255 + new Vector4(.5f);
                bitmap.Pixels[y * bitmap.Width + x] =
                    (uint)sum.X | (uint)sum.Y << 8 | (uint)sum.Z << 16 | (uint)sum.W << 24;
            }
        }
        return bitmap;
    }
}
