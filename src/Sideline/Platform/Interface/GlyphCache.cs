using System.Numerics;

namespace Sideline.Platform;

/// <summary>
/// Glyphs baked at their exact pixel size. `grow` thickens the letter: a little for weight, more for its outline.
/// </summary>
internal sealed class GlyphCache(Atlas atlas)
{
    private readonly Dictionary<(FontFile, int Codepoint, int EmPixels, int GrowQuarters), Sprite> _cache = [];
    private int _generation;

    public Sprite Get(FontFile font, int codepoint, int emPixels, float grow)
    {
        if (_generation != atlas.Generation)
        {
            _cache.Clear();
        }

        _generation = atlas.Generation;
        (FontFile font, int codepoint, int emPixels, int) key = (font, codepoint, emPixels, (int)MathF.Round(grow * 4));
        if (!_cache.TryGetValue(key, out Sprite sprite))
        {
            _cache[key] = sprite = Bake(font, codepoint, emPixels, key.Item4 / 4f);
        }

        return sprite;
    }

    private Sprite Bake(FontFile font, int codepoint, int emPixels, float grow)
    {
        // Thickened letters are drawn larger first, so that their new edge is smooth.
        int factor = grow == 0 ? 1 : Math.Clamp(200 / emPixels, 2, 5);
        (Mask? glyph, int left, int top, float _) = font.Draw(codepoint, emPixels * factor);
        if (glyph.Width == 0)
        {
            return default;
        }

        int margin = (int)MathF.Ceiling(grow) + 1;
        int originX = (int)MathF.Floor((float)left / factor) - margin,
        originY = (int)MathF.Floor((float)top / factor) - margin;
        int shiftX = left - originX * factor, shiftY = top - originY * factor;
        int width = (shiftX + glyph.Width) / factor + margin + 1,
        height = (shiftY + glyph.Height) / factor + margin + 1;
        var canvas = new Mask(width * factor, height * factor);
        for (int y = 0; y < glyph.Height; y++)
        {
            Array.Copy(glyph.Cover, y * glyph.Width, canvas.Cover, (y + shiftY) * canvas.Width + shiftX, glyph.Width);
        }

        return atlas.Add(canvas.Grow(grow * factor).Shrink(factor).ToBitmap(), new Vector2(originX, originY));
    }
}
