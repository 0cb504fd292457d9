namespace Sideline;

/// <summary>A way from one state of an animator to another. Of those that are open, the first is taken.</summary>
[TemplateRecord]
public sealed class Transition
{
    /// <summary>How many seconds a body takes to change over, unless a transition says otherwise.</summary>
    internal const float UsualFade = 0.15f;

    /// <summary>The states that it leads away from; none for every state.</summary>
    public List<string> From { get; set; } = [];

    /// <summary>The state that it leads to.</summary>
    public string To { get; set; } = "";

    /// <summary>What must all hold.</summary>
    public List<Condition> When { get; set; } = [];

    /// <summary>Whether it waits for the end of the state, or of a round of it.</summary>
    public bool AtEnd { get; set; }

    /// <summary>How many seconds a body takes to change over; acts change at once.</summary>
    public float Fade { get; set; } = UsualFade;
}
