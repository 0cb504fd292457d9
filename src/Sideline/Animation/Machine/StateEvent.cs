namespace Sideline;

/// <summary>A moment of an animator's state at which something is called.</summary>
[TemplateRecord]
public sealed class StateEvent
{
    /// <summary>Seconds from the start of the state, and of each round of a loop.</summary>
    public float At { get; set; }

    /// <summary>The moment has come.</summary>
    public Signal Passed { get; } = new();
}
