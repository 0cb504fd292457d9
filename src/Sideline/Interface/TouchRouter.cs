using System.Numerics;

namespace Sideline;

/// <summary>Leads every finger to the control that it came down on, topmost canvas first.</summary>
internal sealed class TouchRouter(Drawables drawables)
{
    private readonly Dictionary<int, (Canvas Canvas, Touchable Control)> _held = [];

    public void Route(InputState input)
    {
        for (int i = 0; i < input.Touches.Count; i++)
        {
            Touch touch = input.Touches[i];
            if (touch.Phase == TouchPhase.Began)
            {
                Begin(touch);
            }
            else if (_held.TryGetValue(touch.Id, out (Canvas Canvas, Touchable Control) held))
            {
                Continue(touch, held.Canvas, held.Control);
            }
        }
    }

    private void Begin(Touch touch)
    {
        for (int i = drawables.Canvases.Count - 1; i >= 0; i--)
        {
            Canvas canvas = drawables.Canvases[i];
            Vector2 point = canvas.ToCanvas(touch.Position);
            if (canvas.ControlAt(point) is { } control)
            {
                if (control.Interactable)
                {
                    _held[touch.Id] = (canvas, control);
                    control.Press(point);
                }

                return;
            }
        }
    }

    private void Continue(Touch touch, Canvas canvas, Touchable control)
    {
        if (control.IsDestroyed || canvas.IsDestroyed)
        {
            _held.Remove(touch.Id);
            return;
        }

        Vector2 point = canvas.ToCanvas(touch.Position);
        if (touch.Phase == TouchPhase.Ended)
        {
            _held.Remove(touch.Id);
            control.Release(point);
        }
        else
        {
            control.Drag(point);
        }
    }
}
