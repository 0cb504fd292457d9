namespace Sideline;

/// <summary>What a finger does in a frame.</summary>
public enum TouchPhase
{
    /// <summary>It came down.</summary>
    Began,

    /// <summary>It rests or moves.</summary>
    Held,

    /// <summary>It left the screen; the next frame no longer knows it.</summary>
    Ended,
}
