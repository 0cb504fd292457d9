using System.Numerics;

namespace Sideline;

/// <summary>
/// Something that is painted in its object's place. Several on one object are painted in their order.
/// </summary>
public abstract class Widget : Component
{
    private float _alpha = 1;
    private Color _color = Color.White;
    private bool _isGrey;

    /// <summary>The rectangle that the widget is painted in, in canvas units.</summary>
    public Box Box => Object.Get<Place>()?.Box ?? Canvas.BoxOf(Object);

    /// <summary>How much of this widget alone can be seen, from 0 to 1.</summary>
    public float Alpha
    {
        get => _alpha;
        set => Finish(ref _alpha, value);
    }

    /// <summary>Multiplies whatever colours the widget is painted in; its alpha is <see cref="Alpha"/>.</summary>
    public Color Color
    {
        get => _color with { Alpha = _alpha };
        set
        {
            Finish(ref _color, value with { Alpha = 1 });
            Alpha = value.Alpha;
        }
    }

    /// <summary>Whether the widget is shown without colours, as what rests.</summary>
    public bool IsGrey
    {
        get => _isGrey;
        set => Finish(ref _isGrey, value);
    }

    /// <summary>Grows whenever the widget has to be painted anew.</summary>
    internal int Changes { get; private set; }

    /// <summary>What the renderer keeps of the widget between frames.</summary>
    internal object? Painting { get; set; }

    /// <summary>Has the widget painted anew although nothing that it knows of has changed.</summary>
    public void Invalidate() => Repaint();

    /// <summary>
    /// The room that the widget's content needs at a width, in canvas units; 0 for whatever there is.
    /// </summary>
    internal virtual Vector2 ContentSize(float room) => Vector2.Zero;

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Canvas.Touch(Object);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Canvas.Touch(Object);

    /// <summary>Sets a field and has the canvas painted anew when that changes something.</summary>
    private protected void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Repaint();
        }
    }

    /// <summary>What was painted stays, but is shown in another way.</summary>
    private void Finish<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Canvas.Touch(this, isLaidOut: true);
        }
    }

    /// <summary>Has the widget painted anew.</summary>
    internal virtual void Repaint()
    {
        Changes++;
        Canvas.Touch(this);
    }
}
