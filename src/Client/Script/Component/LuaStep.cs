/// <summary>
/// The events that a bound script can take part in, by the name of its function. The number is the event's bit in a
/// mask of sixty; the other bits are free.
/// </summary>
public enum LuaStep
{
    OnCreated = 0,
    OnLateFrame = 2,
    OnFocus = 5,
    OnPause = 6,
    OnQuit = 7,
    OnDestroyed = 19,
    OnDisabled = 20,
    OnEnabled = 24,
    OnDraw = 25,
    OnPointerDown = 30,
    OnPointerUp = 31,
    OnPointerExit = 32,
    OnBeginDrag = 33,
    OnDrag = 34,
    OnEndDrag = 35,
    OnStart = 58,
    OnFrame = 59,
}
