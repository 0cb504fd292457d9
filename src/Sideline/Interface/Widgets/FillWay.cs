namespace Sideline;

/// <summary>Where a picture that is shown in part grows to.</summary>
public enum FillWay
{
    /// <summary>From the left side.</summary>
    Right,

    /// <summary>From the right side.</summary>
    Left,

    /// <summary>From the bottom.</summary>
    Up,

    /// <summary>From the top.</summary>
    Down,

    /// <summary>Around the middle, from the top.</summary>
    Clockwise,

    /// <summary>Around the middle the other way, from the top.</summary>
    Anticlockwise,
}
