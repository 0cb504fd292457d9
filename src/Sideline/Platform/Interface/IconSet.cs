using System.Globalization;
using System.Numerics;

namespace Sideline.Platform;

/// <summary>
/// Icons drawn from text on a 100 x 100 grid, baked at the pixel size they are shown at.
///
///   icon NAME            a coloured sticker: shading, highlight and the ink outline are added here, the same for all
///   sign NAME            a plain one-colour sign, tinted by whoever uses it
///     PAINT PATH               filled shape (paint = a colour of the style sheet, or `cut` to punch a hole)
///     PAINT line WIDTH PATH    a stroke
///     PAINT text SIZE X Y ABC  letters of the headline face, centred on X Y
///     in PAINT ...             only where something is already painted
/// </summary>
internal sealed class IconSet
{
    private const float Margin = 8;   // room for the ink outline, in grid units
    private const float InkWidth = 5.5f;
    private static readonly Vector2 Light = new(-4, -5.5f);

    private sealed record Layer(
        string Paint, bool Inside, float Line, VectorPath? Path, (float Size, Vector2 At, string Text) Letters);
    private sealed record Icon(bool Sticker, List<Layer> Layers);

    private readonly Atlas _atlas;
    private readonly FontFile _letterFont;
    private readonly Func<string, Color> _colour;
    private readonly Dictionary<string, Icon> _icons = [];
    private readonly Dictionary<(string, int), Sprite> _cache = [];
    private Vector4[] _canvas = [];
    private int _generation;

    public IEnumerable<string> Names => _icons.Keys;
    public bool Has(string name) => _icons.ContainsKey(name);
    public bool IsSticker(string name) => Find(name).Sticker;

    public IconSet(Atlas atlas, IEnumerable<string> lines, Func<string, Color> colour, FontFile letterFont)
    {
        (_atlas, _colour, _letterFont) = (atlas, colour, letterFont);
        List<Layer> layers = [];
        foreach (string line in lines)
        {
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
            {
                continue;
            }

            if (words[0] is "icon" or "sign")
            {
                _icons[words[1]] = new Icon(words[0] == "icon", layers = []);
            }
            else
            {
                layers.Add(ReadLayer(words));
            }
        }
    }

    private static Layer ReadLayer(string[] words)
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

    /// <summary>
    /// The sprite of an icon whose 100 x 100 grid is `pixels` wide; Origin is where the grid's corner lies.
    /// </summary>
    public Sprite Get(string name, int pixels)
    {
        if (_generation != _atlas.Generation)
        {
            _cache.Clear();
        }

        _generation = _atlas.Generation;
        if (!_cache.TryGetValue((name, pixels), out Sprite sprite))
        {
            _cache[(name, pixels)] = sprite = Bake(Find(name), pixels);
        }

        return sprite;
    }

    /// <summary>The icon of a name. An unknown name is reported and shown as a question mark.</summary>
    private Icon Find(string name)
    {
        if (_icons.TryGetValue(name, out Icon? icon))
        {
            return icon;
        }

        Engine.Current.ReportOnce($"There is no icon \"{name}\".");
        return new Icon(Sticker: false, [ReadLayer(["#ffffff", "text", "90", "50", "50", "?"])]);
    }

    private Sprite Bake(Icon icon, int pixels)
    {
        int factor = Math.Clamp((int)MathF.Ceiling(220f / pixels), 2, 8);
        int margin = (int)MathF.Ceiling(pixels * Margin / 100);
        int side = (pixels + 2 * margin) * factor;
        float scale = pixels * factor / 100f;
        var offset = new Vector2(margin * factor / scale);
        // Premultiplied. An icon takes megabytes for a moment, and a new screen bakes dozens.
        if (_canvas.Length < side * side)
        {
            _canvas = new Vector4[side * side];
        }

        Span<Vector4> picture = _canvas.AsSpan(0, side * side);
        picture.Clear();
        var mask = new Mask(side, side);
        foreach (Layer layer in icon.Layers)
        {
            Array.Clear(mask.Cover);
            Paint(picture, mask, scale, offset, layer, icon.Sticker);
        }

        if (icon.Sticker)
        {
            AddInk(picture, mask, InkWidth * scale);
        }

        return _atlas.Add(Shrink(picture, side, factor), new Vector2(-margin));
    }

    private void Paint(Span<Vector4> picture, Mask mask, float scale, Vector2 offset, Layer layer, bool shaded)
    {
        if (layer.Path == null)
        {
            DrawLetters(mask, scale, offset, layer.Letters);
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
        Color c = cut ? default(Color) : shaded ? _colour(layer.Paint) : Color.White;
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

    private void DrawLetters(Mask mask, float scale, Vector2 offset, (float Size, Vector2 At, string Text) letters)
    {
        float em = letters.Size * scale, weight = em * .035f;
        float width = letters.Text.Sum(c => _letterFont.Width(c)) * em;
        float pen = (letters.At.X + offset.X) * scale - width / 2;
        float baseline = (letters.At.Y + offset.Y) * scale + _letterFont.CapHeight * em / 2;
        foreach (char letter in letters.Text)
        {
            (Mask? glyph, int left, int top, float _) = _letterFont.Draw(letter, em);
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
            pen += _letterFont.Width(letter) * em;
        }
        mask.Grow(weight).Cover.CopyTo(mask.Cover, 0);
    }

    private void AddInk(Span<Vector4> picture, Mask silhouette, float width)
    {
        for (int i = 0; i < picture.Length; i++)
        {
            silhouette.Cover[i] = picture[i].W;
        }

        Mask grown = silhouette.Grow(width);
        Color c = _colour("ink");
        var ink = new Vector4(c.Red, c.Green, c.Blue, 1);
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
