using System.Numerics;

namespace Sideline;

/// <summary>
/// An object of the interface seen as a rectangle around a pivot, with y running upward: the terms in which scripts and
/// tool-tips reckon. Local figures are canvas units; world figures count from the middle of the canvas, in units of
/// <see cref="WorldUnit"/>. Corners run bottom left, top left, top right, bottom right.
/// </summary>
public sealed class PlaceRect
{
    /// <summary>The canvas units in one unit of the world.</summary>
    public const float WorldUnit = 72;

    private readonly Place _place;

    private PlaceRect(Place place)
    {
        _place = place;
    }

    /// <summary>The object.</summary>
    public SceneObject Object => _place.Object;

    /// <summary>
    /// The point of its parent that it hangs from: 0 is left or bottom, 0.5 the middle, 1 right or top.
    /// </summary>
    public Vector2 Anchor { get => Share(_place.At); set => _place.At = Nearest(value); }

    /// <summary>Its own point that lies at its position, counted like <see cref="Anchor"/>.</summary>
    public Vector2 Pivot
    {
        get => Get<Canvas>() is null ? Share(_place.Pivot ?? _place.At) : new Vector2(0.5f);
        set => _place.Pivot = Nearest(value);
    }

    /// <summary>Its width and height.</summary>
    public Vector2 Size
    {
        get => new(Box.W, Box.H);
        set => (_place.Width, _place.Height) = (new Extent(0, value.X), new Extent(0, value.Y));
    }

    /// <summary>The room that its words or its icon need; words that break, at its present width.</summary>
    public Vector2 PreferredSize => CanvasLayout.ContentOf(Object, Box.W);

    /// <summary>Its pivot, from its anchor.</summary>
    public Vector2 AnchoredPosition
    {
        get => Spot - (Parent is { } parent ? parent.PointAt(Anchor) : default);
        set => MoveBy(value - AnchoredPosition);
    }

    /// <summary>Its pivot, from its parent's.</summary>
    public Vector2 LocalPosition
    {
        get => Spot - (Parent?.Spot ?? default);
        set => MoveBy(value - LocalPosition);
    }

    /// <summary>Its pivot in the world.</summary>
    public Vector2 Position
    {
        get => Spot / WorldUnit;
        set => MoveBy((value * WorldUnit) - Spot);
    }

    /// <summary>Its corners, from its pivot.</summary>
    public Vector2[] LocalCorners => Array.ConvertAll(Corners, corner => corner - Spot);

    /// <summary>Its corners in the world.</summary>
    public Vector2[] WorldCorners => Array.ConvertAll(Corners, corner => corner / WorldUnit);

    private Box Box
    {
        get
        {
            Canvas? canvas = Canvas.Of(Object);
            canvas?.LayOut();
            return canvas is not null && canvas.Object == Object ? canvas.Box : _place.Box;
        }
    }

    private PlaceRect? Parent => Object.Parent is { } parent && Get<Canvas>() is null ? Of(parent) : null;

    private Vector2 Spot => PointAt(Pivot);

    private Vector2[] Corners
        => [PointAt(Vector2.Zero), PointAt(Vector2.UnitY), PointAt(Vector2.One), PointAt(Vector2.UnitX)];

    /// <summary>
    /// The rectangle of an object. One without a place gets one that fills its parent, as it did before.
    /// </summary>
    public static PlaceRect Of(SceneObject thing) => new(thing.Get<Place>() ?? thing.Add<Place>(Fill));

    /// <summary>Where a point of its canvas, as fingers give it, lies in the world.</summary>
    public Vector2 ToWorld(Vector2 point) => FromMiddle(point) / WorldUnit;

    /// <summary>Where a point of its canvas, as fingers give it, lies from its pivot.</summary>
    public Vector2 ToLocal(Vector2 point) => FromMiddle(point) - Spot;

    /// <summary>Has it fill its parent.</summary>
    public void Stretch() => Fill(_place);

    private static void Fill(Place place)
    {
        (place.At, place.Pivot) = (default, null);
        (place.X, place.Y) = (default, default);
        place.Width = place.Height = new Extent(1, 0);
    }

    private static Vector2 Share(Anchor anchor) => new((1 + anchor.Across) / 2f, (1 - anchor.Down) / 2f);

    private static Anchor Nearest(Vector2 share)
        => new((int)MathF.Round((share.X * 2) - 1), (int)MathF.Round(1 - (share.Y * 2)));

    private T? Get<T>()
        where T : class
        => Object.Get<T>();

    private Vector2 PointAt(Vector2 share)
    {
        Box box = Box;
        return FromMiddle(new Vector2(box.X + (box.W * share.X), box.Bottom - (box.H * share.Y)));
    }

    private Vector2 FromMiddle(Vector2 point)
    {
        Vector2 middle = Canvas.Of(Object)?.Box.Centre ?? default;
        return new Vector2(point.X - middle.X, middle.Y - point.Y);
    }

    private void MoveBy(Vector2 way) => Object.Transform.LocalPosition += new Vector3(way, 0);
}
