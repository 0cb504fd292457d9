using System.Numerics;

namespace Sideline;

/// <summary>
/// The root of a piece of interface. All below it is measured in its units, however large the window is.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>How many units high the canvas is at least; smaller numbers make everything larger.</summary>
    /// <remarks>A window that is narrower than <see cref="Screen.LeastAspect"/> gives it more, and nothing is cut.</remarks>
    public float Height { get; set; } = 720;

    /// <summary>Canvases of a higher order are painted above others; of the same, the one that has come last.</summary>
    public int Order { get; set; }

    /// <summary>
    /// Whether keyboard and gamepad walk among its controls: for menus, not for what lies over a match.
    /// </summary>
    public bool TakesFocus { get; set; }

    /// <summary>Whether it paints the <see cref="Sign"/>s of the world, below its own live widgets.</summary>
    public bool ShowsSigns { get; set; }

    /// <summary>
    /// Whether the keys that walk and confirm are kept from the game while it shows: for a panel over a running game.
    /// </summary>
    public bool KeepsKeys { get; set; }

    /// <summary>
    /// Whether everything else stands still while it shows, unless <see cref="Engine.RunsUnseen"/>: for what is asked of the
    /// player during play.
    /// </summary>
    public bool StopsPlay { get; set; }

    /// <summary>Pixels a unit.</summary>
    public float PixelsPerUnit => Screen.Height / (Height * Screen.Narrowness);

    /// <summary>The whole canvas.</summary>
    public Box Box => new(0, 0, Screen.Width / PixelsPerUnit, Height * Screen.Narrowness);

    /// <summary>The control that a frame is painted around.</summary>
    internal Touchable? Marked { get; set; }

    /// <summary>Grows with every change of something below that is not live.</summary>
    internal int StillChanges { get; private set; }

    private int _laidOut = -1;
    private int _changes;
    private Vector2 _size;

    /// <summary>The canvas that an object belongs to, or none.</summary>
    public static Canvas? Of(SceneObject thing)
    {
        SceneObject? above = thing;
        while (above is not null && above.Get<Canvas>() is null)
        {
            above = above.Parent;
        }

        return above?.Get<Canvas>();
    }

    /// <summary>Where a point of the screen, in pixels, is on the canvas.</summary>
    public Vector2 ToCanvas(Vector2 pixel) => pixel / PixelsPerUnit;

    /// <summary>Where a camera shows a point of the scene on the canvas.</summary>
    public Vector2 ToCanvas(Vector3 point, Camera camera)
    {
        Vector3 pixel = camera.ToScreen(point);
        return ToCanvas(new Vector2(pixel.X, pixel.Y));
    }

    /// <summary>The topmost control, or wanted control, below a point of the canvas, or none.</summary>
    public Touchable? ControlAt(Vector2 point, Predicate<Touchable>? isWanted = null)
    {
        LayOut();
        return Topmost(Object, point, isWanted);
    }

    /// <summary>
    /// Gives everything its place, if anything changed since the last time. Every picture begins with it.
    /// </summary>
    public void LayOut()
    {
        if (_laidOut == _changes && _size == Screen.Size)
        {
            return;
        }

        // The window's picture may have grown before the game was told, and then shows the old places.
        StillChanges += _size == Screen.Size ? 0 : 1;
        (_laidOut, _size) = (_changes, Screen.Size);
        foreach (SceneObject child in Object.Children)
        {
            CanvasLayout.Arrange(child, Box);
        }
    }

    /// <summary>The rectangle of an object without a place: that of the nearest one above that has one.</summary>
    internal static Box BoxOf(SceneObject thing)
    {
        Box around = thing.Parent switch
        {
            null => default,
            { } above when above.Get<Sign>() is not null => default,
            { } above when above.Get<Canvas>() is { } canvas => canvas.Box,
            { } above when above.Get<Place>() is { } place
                => place.Flow == Flow.None ? place.Box.Inset(place.Pad, place.Pad) : place.Box,
            { } above => BoxOf(above),
        };
        return CanvasLayout.Shifted(around, thing);
    }

    /// <summary>
    /// Says that something on this component's canvas has changed. Nothing happens before it is in a scene.
    /// </summary>
    internal static void Touch(Component changed, bool isLaidOut = false)
    {
        if (changed.IsRunning)
        {
            Touch(changed.Object, isLaidOut);
        }
    }

    internal static void Touch(SceneObject changed, bool isLaidOut = false)
    {
        bool isLive = false;
        for (SceneObject? thing = changed; thing is not null; thing = thing.Parent)
        {
            if (thing.Get<Sign>() is { } sign)
            {
                sign.IsLaidOut &= isLaidOut || thing == changed;
                return;
            }

            isLive |= thing.Get<Place>() is { Live: true };
            if (thing.Get<Canvas>() is { } canvas)
            {
                canvas._changes += isLaidOut ? 0 : 1;
                canvas.StillChanges += isLive ? 0 : 1;
                return;
            }
        }
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        int above = Engine.Drawables.Canvases.FindIndex(other => other.Order > Order);
        Engine.Drawables.Canvases.Insert(above < 0 ? Engine.Drawables.Canvases.Count : above, this);
        _changes++;
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Canvases.Remove(this);

    private static Touchable? Topmost(SceneObject thing, Vector2 point, Predicate<Touchable>? isWanted)
    {
        if (!thing.ActiveInScene || thing.Get<Sign>() is not null)
        {
            return null;
        }

        if (thing.Get<Place>() is { Clips: true } clip && !clip.Box.Holds(point))
        {
            return null;
        }

        for (int i = thing.Children.Length - 1; i >= 0; i--)
        {
            if (Topmost(thing.Children[i], point, isWanted) is { } found)
            {
                return found;
            }
        }

        return thing.Get<Touchable>() is { IsRunning: true } control
            && control.Covers(point) && isWanted?.Invoke(control) != false
            ? control
            : null;
    }
}
