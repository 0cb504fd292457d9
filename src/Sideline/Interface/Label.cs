using System.Numerics;

namespace Sideline;

/// <summary>
/// A line of text, or several. "[sun]words[/]" colours words and "[:coin]" puts an icon among them. What is too wide
/// shrinks, or breaks where that is allowed.
/// </summary>
public sealed class Label : Widget
{
    private string _text = "";
    private string _style = "body";
    private string _fill = "";
    private Anchor? _align;
    private bool _wraps;
    private (int Changes, float Width, ITextMeasure? By, Vector2 Size) _measured;

    /// <summary>The key of its words in the game's own tables, for words that the layout gives.</summary>
    public string Key { get; set; } = "";

    /// <summary>The words.</summary>
    public string Text { get => _text; set => Change(ref _text, value ?? ""); }

    /// <summary>An entry of the style sheet.</summary>
    public string Style { get => _style; set => Change(ref _style, value); }

    /// <summary>Another colour than the style's: "sun", "cream@40", "cream/peach".</summary>
    public string Fill { get => _fill; set => Change(ref _fill, value); }

    /// <summary>Where the words stand in their place; as the place itself when not set.</summary>
    public Anchor? Align { get => _align; set => Change(ref _align, value); }

    /// <summary>Whether long text breaks into lines.</summary>
    public bool Wraps { get => _wraps; set => Change(ref _wraps, value); }

    internal override Vector2 ContentSize
    {
        get
        {
            float width = !_wraps ? float.MaxValue : Object.Get<Place>()?.Width is { Share: 0 } given ? given.Units : 0;
            ITextMeasure measure = Engine.TextMeasure;
            if (_measured.By != measure || _measured.Changes != Changes || _measured.Width != width)
            {
                Vector2 size = width > 0 ? measure.Measure(_text, _style, width) : Vector2.Zero;
                _measured = (Changes, width, measure, _wraps ? size with { X = 0 } : size);
            }

            return _measured.Size;
        }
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
}
