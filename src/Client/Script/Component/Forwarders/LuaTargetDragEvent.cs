using System.Numerics;
using Sideline;

/// <summary>
/// Tells a script what a finger does in this object's place, as far as the script has functions for it.
/// </summary>
public sealed class LuaTargetDragEvent : Component
{
    public LuaTarget? target;

    private Vector2 _pressedAt;
    private Vector2 _last;
    private bool _isDragging;
    private bool _isInside;

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        Touchable touch = Object.GetOrAdd<Touchable>();
        touch.TakesDrags = true;
        touch.Pressed.Add(Press);
        touch.Dragged.Add(point => Drag(point, touch.Covers(point)));
        touch.Released.Add(Release);
    }

    private void Press(Vector2 point)
    {
        (_pressedAt, _last, _isDragging, _isInside) = (point, point, false, true);
        Tell(nameof(LuaStep.OnPointerDown), point);
    }

    private void Drag(Vector2 point, bool isInside)
    {
        if (!_isDragging)
        {
            _isDragging = true;
            Tell(nameof(LuaStep.OnBeginDrag), point);
        }

        Tell(nameof(LuaStep.OnDrag), point);
        if (_isInside && !isInside)
        {
            Tell(nameof(LuaStep.OnPointerExit), point);
        }

        (_last, _isInside) = (point, isInside);
    }

    private void Release(Vector2 point)
    {
        Tell(nameof(LuaStep.OnPointerUp), point);
        if (_isDragging)
        {
            _isDragging = false;
            Tell(nameof(LuaStep.OnEndDrag), point);
        }
    }

    private void Tell(string step, Vector2 point)
    {
        if (IsRunning && target != null && target.HasMethod(step))
        {
            target.InvokeLuaMethod(step, new Pointer(point, point - _last, _pressedAt));
        }
    }

    /// <summary>
    /// Where a finger is, how far it has just moved and where it came down, in the units of the canvas.
    /// </summary>
    public readonly record struct Pointer(Vector2 Position, Vector2 Delta, Vector2 PressPosition);
}
