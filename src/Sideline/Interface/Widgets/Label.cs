using System.Globalization;
using System.Numerics;

namespace Sideline;

/// <summary>
/// A line of text, or several. "[sun]words[/]" colours words and "[:coin]" puts an icon among them. What is too wide
/// shrinks, or breaks where that is allowed.
/// </summary>
public class Label : Widget
{
    private string _text = "";
    private string _style = "body";
    private string _fill = "";
    private string _font = "";
    private float _size;
    private string _wholeStyle = "body";
    private Color? _tint;
    private Color? _outlineTint;
    private Color? _shadowTint;
    private Anchor? _align;
    private bool _wraps;
    private (int Changes, float Width, ITextMeasure? By, Vector2 Size) _measured;
    private (int Changes, ITextMeasure? By, float Width) _line;

    /// <summary>The key of the label's words in the game's text tables, for words that the layout gives.</summary>
    [Names(NameKind.TextKey)]
    public string Key { get; set; } = "";

    /// <summary>The words that the label shows.</summary>
    public string Text { get => _text; set => Change(ref _text, value ?? ""); }

    /// <summary>An entry of the style sheet.</summary>
    [Names(NameKind.TextStyle)]
    public string Style
    {
        get => _style;
        set
        {
            Change(ref _style, value);
            Restyle();
        }
    }

    /// <summary>Another face of the style sheet than the style's.</summary>
    [Names(NameKind.Font)]
    public string Font
    {
        get => _font;
        set
        {
            Change(ref _font, value);
            Restyle();
        }
    }

    /// <summary>Another size than the style's; 0 for that.</summary>
    public float Size
    {
        get => _size;
        set
        {
            Change(ref _size, value);
            Restyle();
        }
    }

    /// <summary>Another colour than the style's: "sun", "cream@40", "cream/peach".</summary>
    [Names(NameKind.Fill)]
    public string Fill { get => _fill; set => Change(ref _fill, value); }

    /// <summary>One colour in place of <see cref="Fill"/>, for those that come from tables.</summary>
    public Color? Tint { get => _tint; set => Change(ref _tint, value); }

    /// <summary>Another colour of the outline, where the style has one.</summary>
    public Color? OutlineTint { get => _outlineTint; set => Change(ref _outlineTint, value); }

    /// <summary>Another colour of the shadow, where the style has one.</summary>
    public Color? ShadowTint { get => _shadowTint; set => Change(ref _shadowTint, value); }

    /// <summary>Where the words stand in their place; as the place itself when not set.</summary>
    public Anchor? Align { get => _align; set => Change(ref _align, value); }

    /// <summary>Whether long text breaks into lines.</summary>
    public bool Wraps { get => _wraps; set => Change(ref _wraps, value); }

    /// <summary>The style with what this label changes in it, as the style sheet reads it.</summary>
    internal string WholeStyle => _wholeStyle;

    /// <summary>How wide the text is on one line, and how high at the label's present width.</summary>
    public Vector2 PreferredSize
    {
        get
        {
            if (_line.Changes != Changes || _line.By != Engine.TextMeasure)
            {
                _line = (Changes, Engine.TextMeasure, WidthOf(_text));
            }

            return new Vector2(_line.Width, ContentSize(Box.W).Y);
        }
    }

    /// <summary>How wide words would be here on one line.</summary>
    public float WidthOf(string words) => Engine.TextMeasure.Measure(words, _wholeStyle).X;

    /// <summary>
    /// The middles of the squares that <see cref="Markup.Room"/> keeps free, from the label's top left, where its text must
    /// begin.
    /// </summary>
    public List<Vector2> FindRooms()
        => Engine.TextMeasure.FindRooms(_text, _wholeStyle, _wraps ? Box.W : float.MaxValue);

    internal override Vector2 ContentSize(float room)
    {
        float width = _wraps ? room : float.MaxValue;
        ITextMeasure measure = Engine.TextMeasure;
        if (_measured.By != measure || _measured.Changes != Changes || _measured.Width != width)
        {
            Vector2 size = width > 0 ? measure.Measure(_text, _wholeStyle, width) : Vector2.Zero;
            _measured = (Changes, width, measure, _wraps ? size with { X = 0 } : size);
        }

        return _measured.Size;
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        if (Key.Length > 0)
        {
            Text = Engine.Words(Key);
        }

        base.OnEnabled();
    }

    private void Restyle()
        => _wholeStyle = _style + (_font.Length > 0 ? $" font={_font}" : "")
            + (_size > 0 ? string.Create(CultureInfo.InvariantCulture, $" size={_size}") : "");
}
