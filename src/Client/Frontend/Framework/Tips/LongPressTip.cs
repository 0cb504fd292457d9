using System.Numerics;

/// <summary>
/// Explains its object while a finger stays on it, once a template has bound its signals to these operations.
/// </summary>
public abstract class LongPressTip : LongPressOrClickEventTrigger
{
    /// <summary>Shows the tip for a finger at a point of the canvas.</summary>
    public abstract void ShowRewardInfo(Vector2 eventData);

    /// <summary>Shows the tip where the finger came down.</summary>
    public void OnLongPress() => ShowRewardInfo(PointData);

    /// <summary>Hides the tip.</summary>
    public void OnPressUp() => UiToolTip.Instance.OnClose();

    /// <summary>Hides the tip.</summary>
    public void OnPointerUp(Vector2 eventData) => OnPressUp();
}
