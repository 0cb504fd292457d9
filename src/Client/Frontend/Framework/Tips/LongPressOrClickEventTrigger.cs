using System.Numerics;
using Sideline;

/// <summary>Tells a click on its object from a finger that stays there.</summary>
public class LongPressOrClickEventTrigger : Component
{
    /// <summary>The seconds that make a press a long one.</summary>
    public float durationThreshold = 1;

    private bool isPointerDown;
    private double timePressStarted;

    /// <summary>The finger has stayed long enough, or as long again.</summary>
    public Signal onLongPress { get; } = new();

    /// <summary>The finger came and left here, however long it stayed.</summary>
    public Signal onClick { get; } = new();

    /// <summary>The finger left.</summary>
    public Signal onPressUp { get; } = new();

    /// <summary>Where on the canvas the last finger came down.</summary>
    public Vector2 PointData { get; set; }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        Touchable touch = Object.GetOrAdd<Touchable>();
        touch.Pressed.Add(point => (PointData, isPointerDown, timePressStarted) = (point, true, Time.Now));
        touch.Dragged.Add(point => isPointerDown &= touch.Covers(point));
        touch.Released.Add(_ =>
        {
            isPointerDown = false;
            onPressUp.Raise();
        });
        touch.Clicked.Add(onClick.Raise);
    }

    /// <inheritdoc/>
    protected override void OnDisabled() => isPointerDown = false;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (isPointerDown && Time.Now - timePressStarted > durationThreshold)
        {
            timePressStarted = Time.Now;
            onLongPress.Raise();
        }
    }
}
