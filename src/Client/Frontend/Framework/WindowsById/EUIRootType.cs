/// <summary>How a window that is shown by its id gets on with the others.</summary>
public enum EUIRootType
{
    /// <summary>A window that lies above the ordinary ones.</summary>
    Popup = 0,

    /// <summary>An ordinary window, which takes the place of the last one.</summary>
    Normal = 1,

    /// <summary>A window that stays while others come and go.</summary>
    Fixed = 2,
}
