/// <summary>How a window that is shown by its id gets on with the others.</summary>
public enum EUIRootType
{
    /// <summary>It lies above them.</summary>
    Popup = 0,

    /// <summary>It takes the place of its like.</summary>
    Normal = 1,

    /// <summary>It stays whatever they do.</summary>
    Fixed = 2,
}
