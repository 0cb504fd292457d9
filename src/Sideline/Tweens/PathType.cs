namespace Sideline;

/// <summary>How a path joins its points. The numbers are known to scripts.</summary>
public enum PathType
{
    /// <summary>By straight lines.</summary>
    Linear = 0,

    /// <summary>The points are joined by one smooth curve.</summary>
    Curved = 1,
}
