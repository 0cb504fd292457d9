using System.Numerics;

namespace Sideline;

/// <summary>
/// Leads every finger to the control that it came down on, topmost canvas first. A finger that moves on leaves a
/// button for what scrolls below it.
/// </summary>
internal sealed class TouchRouter(Drawables drawables, Focus focus)
{
    /// <summary>Seconds within which a second press at the same place makes a double click.</summary>
    private const double DoubleClick = 0.3;

    private readonly Dictionary<int, Hold> _held = [];

    /// <summary>The last press, and what lay there.</summary>
    private (double Time, Vector2 Place, Touchable? Control) _last = (double.NegativeInfinity, default, null);

    public void Route(InputState input)
    {
        for (int i = 0; i < input.Touches.Count; i++)
        {
            Touch touch = input.Touches[i];
            if (touch.Phase == TouchPhase.Began)
            {
                Begin(touch);
            }
            else if (_held.TryGetValue(touch.Id, out Hold held))
            {
                Continue(touch, held);
            }
        }
    }

    private void Begin(Touch touch)
    {
        (Canvas? canvas, Touchable? control) = drawables.ControlAt(touch.Position);
        if (!IsMeant(touch.Position, control) || (canvas is { TakesFocus: true } && focus.IsSurprised))
        {
            return;
        }

        // What glides by is not what the finger wants: it stops the list.
        if (control?.Object.GetInParents<ScrollView>() is { Velocity: var speed } list && speed != Vector2.Zero)
        {
            control = list.Touch;
        }

        focus.Give(control is { TakesFocus: true } ? control : null);
        if (canvas is null || control is null)
        {
            return;
        }

        // What rests can still be scrolled, but a click on it means nobody.
        bool isResting = !control.Interactable;
        if ((isResting ? ScrollerAbove(control) : control) is { } held)
        {
            Vector2 point = canvas.ToCanvas(touch.Position);
            _held[touch.Id] = new Hold(canvas, held, point, HasMoved: false, isResting);
            held.Press(point);
        }
    }

    /// <summary>
    /// A double click is for one control, and for what that did at its first half: what has come to lie there since was
    /// not seen yet. Only the way back may lead through several screens at once.
    /// </summary>
    private bool IsMeant(Vector2 place, Touchable? control)
    {
        (double time, Vector2 before, Touchable? first) = _last;
        _last = (Time.Real, place, control);
        bool isDouble = Time.Real - time <= DoubleClick && Vector2.Distance(place, before) <= Touchable.Slop;
        return control?.IsUnseen != true
            && (!isDouble || control == first || (control, first) is ({ IsBack: true }, { IsBack: true }));
    }

    private void Continue(Touch touch, Hold held)
    {
        if (held.Control.IsDestroyed || held.Canvas.IsDestroyed)
        {
            _held.Remove(touch.Id);
            return;
        }

        Vector2 point = held.Canvas.ToCanvas(touch.Position);
        if (!held.HasMoved && Vector2.Distance(point, held.From) > Touchable.Slop)
        {
            held = held with { HasMoved = true, Control = HandOver(held.Control, held.From) };
            _held[touch.Id] = held;
        }

        if (touch.Phase != TouchPhase.Ended)
        {
            held.Control.Drag(point);
            return;
        }

        _held.Remove(touch.Id);
        if (held.BeganAtRest)
        {
            held.Control.Cancel(point);
            return;
        }

        Touchable? below = held.HasMoved ? drawables.ControlAt(touch.Position).Control : null;
        held.Control.Release(point);
        if (below is { IsRunning: true, Interactable: true } && below != held.Control)
        {
            below.Dropped.Raise(held.Control);
        }
    }

    private static Touchable HandOver(Touchable control, Vector2 from)
    {
        if (control.TakesDrags || ScrollerAbove(control) is not { } scroller)
        {
            return control;
        }

        control.Cancel(from);
        scroller.Press(from);
        return scroller;
    }

    private static Touchable? ScrollerAbove(Touchable control)
    {
        for (SceneObject? above = control.Object.Parent; above is not null; above = above.Parent)
        {
            if (above.Get<Touchable>() is { TakesDrags: true, IsRunning: true, Interactable: true } scroller)
            {
                return scroller;
            }
        }

        return null;
    }

    private readonly record struct Hold(
        Canvas Canvas, Touchable Control, Vector2 From, bool HasMoved, bool BeganAtRest);
}
