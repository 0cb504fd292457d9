namespace Sideline;

/// <summary>How something that stands still is drawn. Cheap ways first: every pixel counts.</summary>
public enum SceneryStyle
{
    /// <summary>The scenery's light is part of its colours.</summary>
    Painted,

    /// <summary>Live shadows fall on the scenery.</summary>
    Lit,

    /// <summary>A see-through mesh whose picture has the wires in its alpha.</summary>
    Fence,

    /// <summary>
    /// People far away, shown as a flat picture on an upright sheet facing -z that is painted anew as the camera or
    /// they move. A corner's texture coordinates and first mask are its way to where it is when its owner cheers; the
    /// second mask is that one's beat, from 0 to 1.
    /// </summary>
    Card,

    /// <summary>Not seen itself, but throws a shadow.</summary>
    ShadowOnly,
}
