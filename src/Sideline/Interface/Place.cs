using System.Numerics;

namespace Sideline;

/// <summary>
/// Where an object of the interface is. It is measured from a corner, side or middle of its parent, inward. Without a
/// size it takes what its content needs, or all that the parent has. Objects without a place fill their parent.
/// The object's local position moves it away from there, in canvas units and with y upward; its local scale and its
/// roll change what is seen.
/// </summary>
public sealed class Place : Component
{
    private Anchor _at = Anchor.TopLeft;
    private Anchor? _pivot;
    private Extent _x;
    private Extent _y;
    private Extent? _width;
    private Extent? _height;
    private Flow _flow;
    private float _minWidth;
    private float _gap;
    private int _columns = 1;
    private float _grow;
    private Pack _pack;
    private bool _hugs;
    private bool _floats;
    private float _pad;
    private float _opacity = 1;
    private Vector2 _shift;
    private Vector2 _scale = Vector2.One;
    private float _turn;
    private bool _clips;

    /// <summary>What x and y are measured from.</summary>
    public Anchor At { get => _at; set => Change(ref _at, value); }

    /// <summary>
    /// Its own corner, side or middle that x and y lead to; none for the same as they are measured from.
    /// </summary>
    public Anchor? Pivot { get => _pivot; set => Change(ref _pivot, value); }

    /// <summary>Inward from the left or right side, or right of the middle.</summary>
    public Extent X { get => _x; set => Change(ref _x, value); }

    /// <summary>Inward from the top or bottom, or below the middle.</summary>
    public Extent Y { get => _y; set => Change(ref _y, value); }

    /// <summary>The width; none for what the content needs.</summary>
    public Extent? Width { get => _width; set => Change(ref _width, value); }

    /// <summary>The least width, in canvas units, whatever it is given or its content needs.</summary>
    public float MinWidth { get => _minWidth; set => Change(ref _minWidth, value); }

    /// <summary>The height; none for what the content needs.</summary>
    public Extent? Height { get => _height; set => Change(ref _height, value); }

    /// <summary>How the children are laid out.</summary>
    public Flow Flow { get => _flow; set => Change(ref _flow, value); }

    /// <summary>The room between children that flow.</summary>
    public float Gap { get => _gap; set => Change(ref _gap, value); }

    /// <summary>The columns of a grid.</summary>
    public int Columns { get => _columns; set => Change(ref _columns, Math.Max(value, 1)); }

    /// <summary>How many shares it gets of the room that its row or column has left.</summary>
    public float Grow { get => _grow; set => Change(ref _grow, value); }

    /// <summary>Where the children of a row or column stand when none of them grows.</summary>
    public Pack Pack { get => _pack; set => Change(ref _pack, value); }

    /// <summary>Whether a row is just as wide as its children, and a column or grid just as high.</summary>
    public bool Hugs { get => _hugs; set => Change(ref _hugs, value); }

    /// <summary>Whether it stays out of its parent's flow and is placed in the whole parent, border and all.</summary>
    public bool Floats { get => _floats; set => Change(ref _floats, value); }

    /// <summary>The border that children keep free.</summary>
    public float Pad { get => _pad; set => Change(ref _pad, value); }

    /// <summary>How much of the object and everything below it can be seen, from 0 to 1.</summary>
    public float Opacity { get => _opacity; set => Move(ref _opacity, value); }

    /// <summary>Moves what is seen without moving what is laid out: for motion.</summary>
    public Vector2 Shift { get => _shift; set => Move(ref _shift, value); }

    /// <summary>Stretches what is seen from its middle.</summary>
    public Vector2 Scale { get => _scale; set => Move(ref _scale, value); }

    /// <summary>Turns what is seen about its middle, in degrees clockwise.</summary>
    public float Turn { get => _turn; set => Move(ref _turn, value); }

    /// <summary>Whether children are cut at the place's border.</summary>
    public bool Clips { get => _clips; set => Change(ref _clips, value); }

    /// <summary>
    /// Whether it changes often. The rest of a canvas is kept as a picture that is painted anew after every change; what
    /// is live is painted above it, and costs little only while it rests.
    /// </summary>
    public bool Live { get; set; }

    /// <summary>The rectangle that layout gave the object, in canvas units.</summary>
    public Box Box { get; internal set; }

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Canvas.Touch(Object);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Canvas.Touch(Object);

    /// <summary>Motion has things painted elsewhere, but leaves the layout as it is.</summary>
    private void Move<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Canvas.Touch(this, isLaidOut: true);
        }
    }

    private void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Canvas.Touch(this);
        }
    }
}
