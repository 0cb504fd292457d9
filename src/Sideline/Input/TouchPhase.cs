namespace Sideline;

/// <summary>What a finger does in a frame.</summary>
public enum TouchPhase
{
    /// <summary>The finger came down.</summary>
    Began,

    /// <summary>The finger rests or moves.</summary>
    Held,

    /// <summary>The finger left the screen; the next frame no longer knows it.</summary>
    Ended,
}
