using System.Numerics;
using Sideline;

/// <summary>Turns another object by a degree for each pixel that a finger moves across this one.</summary>
public sealed class RotateOnDrag : Component
{
    public Transform? target;

    private float _lastX;

    protected override void OnCreated()
    {
        Touchable touch = Object.GetOrAdd<Touchable>();
        touch.TakesDrags = true;
        touch.Pressed.Add(point => _lastX = point.X);
        touch.Dragged.Add(Turn);
    }

    private void Turn(Vector2 point)
    {
        float pixels = (point.X - _lastX) * (Canvas.Of(Object)?.PixelsPerUnit ?? 1);
        _lastX = point.X;
        target.OrNull()?.LocalRotation *= Angles.ToRotation(new Vector3(0, -pixels, 0));
    }
}
