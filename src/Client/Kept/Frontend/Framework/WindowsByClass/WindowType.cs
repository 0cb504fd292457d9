/// <summary>The kind of a window that is shown by its class. It is only kept.</summary>
public enum WindowType
{
    Normal = 0,
    Fixed = 1,
    Popup = 2,
    None = 3,
}
