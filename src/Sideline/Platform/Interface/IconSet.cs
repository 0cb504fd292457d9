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
    private readonly Atlas _atlas;
    private readonly FontFile _letterFont;
    private readonly Func<string, Color> _colour;
    private readonly Dictionary<string, IconArt> _icons = [];
    private readonly Dictionary<(string, int), Sprite> _cache = [];
    private Vector4[] _canvas = [];
    private int _generation;

    public IEnumerable<string> Names => _icons.Keys;
    public bool Has(string name) => _icons.ContainsKey(name);
    public bool IsSticker(string name) => Find(name).IsSticker;

    public IconSet(Atlas atlas, IEnumerable<string> lines, Func<string, Color> colour, FontFile letterFont)
    {
        (_atlas, _colour, _letterFont) = (atlas, colour, letterFont);
        IconArt? last = null;
        foreach (string line in lines)
        {
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
            {
                continue;
            }

            if (words[0] is "icon" or "sign")
            {
                _icons[words[1]] = last = new IconArt(words[0] == "icon");
            }
            else
            {
                last?.Add(words);
            }
        }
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
            Bitmap bitmap = Find(name).Paint(pixels, _colour, _letterFont, ref _canvas);
            _cache[(name, pixels)] = sprite = _atlas.Add(bitmap, new Vector2((pixels - bitmap.Width) / 2));
        }

        return sprite;
    }

    /// <summary>The icon of a name. An unknown name is reported and shown as a question mark.</summary>
    private IconArt Find(string name)
    {
        if (_icons.TryGetValue(name, out IconArt? icon))
        {
            return icon;
        }

        Engine.Current.ReportOnce($"There is no icon \"{name}\".");
        IconArt unknown = new(isSticker: false);
        unknown.Add(["#ffffff", "text", "90", "50", "50", "?"]);
        return unknown;
    }
}
