using System.Numerics;

namespace Sideline;

/// <summary>
/// Feels fingers and the mouse in its object's place. Whoever came down on it belongs to it until the end.
/// </summary>
public class Touchable : Component
{
    /// <summary>How far a finger may slip before it drags, in canvas units.</summary>
    public const float Slop = 10;

    /// <summary>Seconds within which nobody sees that a control has changed.</summary>
    private const double Glance = 0.3;

    private double _returned = double.NegativeInfinity;

    /// <summary>A finger came down, at a point of the canvas.</summary>
    public Signal<Vector2> Pressed { get; } = new();

    /// <summary>The finger moved, to a point of the canvas.</summary>
    public Signal<Vector2> Dragged { get; } = new();

    /// <summary>The finger left, wherever it was.</summary>
    public Signal<Vector2> Released { get; } = new();

    /// <summary>The finger came down and left on it.</summary>
    public Signal Clicked { get; } = new();

    /// <summary>A finger that dragged another control was lifted here.</summary>
    public Signal<Touchable> Dropped { get; } = new();

    /// <summary>Whether the control takes moving fingers, even those that came down on something inside it.</summary>
    public bool TakesDrags { get; set; }

    /// <summary>Whether keyboard and gamepad can go to it.</summary>
    public bool TakesFocus { get; set; }

    /// <summary>Whether Escape and the gamepad's B click the control, while nothing covers it.</summary>
    public bool IsBack { get; set; }

    /// <summary>Whether keyboard and gamepad begin with it where they have not been yet.</summary>
    public bool IsFirst { get; set; }

    /// <summary>Whether Enter presses it where nothing is framed: nothing else leads on from its screen.</summary>
    public bool IsObvious { get; set; }

    /// <summary>
    /// Whether it explains something and leads nowhere. Keyboard and gamepad hold it, like a finger, while their frame is
    /// around it. They begin elsewhere, and prefer what is nearly as near.
    /// </summary>
    public bool IsAside { get; set; }

    /// <summary>Whether it keeps fingers from all that lies below a window.</summary>
    public bool IsVeil { get; set; }

    /// <summary>Whether the control answers; one that does not still hides what is below it.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>
    /// Whether it has only just come back from a rest. By now it may do something else, or the same for another price,
    /// which nobody who presses it has seen.
    /// </summary>
    public bool IsUnseen => Time.Real - _returned < Glance;

    /// <summary>Whether a finger holds the control.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>The control's rectangle, in canvas units.</summary>
    public Box Box => Object.Get<Place>()?.Box ?? Canvas.BoxOf(Object);

    /// <summary>
    /// Gets the directions that keyboard and gamepad give while it has the focus; answers whether it used one.
    /// </summary>
    public Func<Vector2, bool>? Steered { get; set; }

    /// <summary>It answers again: what it was pressed for is done.</summary>
    public void Return()
    {
        Interactable = true;
        _returned = Time.Real;
    }

    /// <summary>Clicks the control without a finger.</summary>
    public void Click()
    {
        if (IsRunning && Interactable)
        {
            Engine.Focus.NoticeDecision();
            Clicked.Raise();
        }
    }

    /// <summary>Whether a point of the canvas lies on it.</summary>
    public virtual bool Covers(Vector2 point) => Box.Holds(Unscaled(Object, point));

    /// <inheritdoc/>
    protected internal override void OnEnabled() => NoticeWindow();

    /// <inheritdoc/>
    protected internal override void OnDisabled() => NoticeWindow();

    internal void Press(Vector2 point)
    {
        IsHeld = true;
        Repaint();
        Pressed.Raise(point);
    }

    internal void Drag(Vector2 point) => Dragged.Raise(point);

    /// <summary>The finger goes to something else, so this is no click.</summary>
    internal void Cancel(Vector2 point)
    {
        IsHeld = false;
        Repaint();
        Released.Raise(point);
    }

    internal void Release(Vector2 point)
    {
        IsHeld = false;
        Repaint();
        Released.Raise(point);
        if (IsRunning && Interactable && Covers(point))
        {
            Clicked.Raise();
        }
    }

    /// <summary>Where a point that is seen on an object lies before it and those above it are scaled.</summary>
    private protected static Vector2 Unscaled(SceneObject? thing, Vector2 point)
    {
        if (thing is null || thing.Get<Canvas>() is not null || thing.Get<Sign>() is not null)
        {
            return point;
        }

        point = Unscaled(thing.Parent, point);
        Vector2 scale = thing.Transform.LocalScale.AsVector2();
        if (scale == Vector2.One)
        {
            return point;
        }

        Vector2 centre = (thing.Get<Place>()?.Box ?? Canvas.BoxOf(thing)).Centre;
        return centre + ((point - centre) / scale);
    }

    private void NoticeWindow()
    {
        if (IsVeil)
        {
            Engine.Focus.NoticeWindow();
        }
    }

    /// <summary>What a finger holds may look different.</summary>
    private void Repaint()
    {
        foreach (Component component in Object.Components)
        {
            (component as Widget)?.Repaint();
        }
    }
}
