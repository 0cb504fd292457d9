using Sideline;

/// <summary>For scripts: a second way from the lobby into a training with the first character.</summary>
[StandIn("The training cannot be played, so nothing leads there.")]
public sealed class JumpToComposition : Component;
