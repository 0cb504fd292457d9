namespace Sideline;

/// <summary>
/// One state of an animator, as its template writes it. On a body it plays a state of the controller; on anything else
/// it plays the acts of that name on the animator's object and below it.
/// </summary>
[TemplateRecord]
public sealed class MachineState
{
    /// <summary>The name by which the state is played and asked for.</summary>
    public string Name { get; set; } = "";

    /// <summary>The controller's state or the acts that it plays, where their name is not its own.</summary>
    public string? Plays { get; set; }

    /// <summary>How long a state of acts lasts, in seconds; none for as long as its longest act.</summary>
    public float? Seconds { get; set; }

    /// <summary>Whether a state of acts begins again at its end.</summary>
    public bool Loops { get; set; }

    /// <summary>How fast the state plays; 1 as authored.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The state that follows at its end, unless a transition leads elsewhere.</summary>
    public string? Next { get; set; }

    /// <summary>A bool parameter that is set for as long as the state plays.</summary>
    public string? Holds { get; set; }

    /// <summary>What it calls on its way.</summary>
    public List<StateEvent> Events { get; set; } = [];

    /// <summary>The state has begun.</summary>
    public Signal Entered { get; } = new();
}
