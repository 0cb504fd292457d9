namespace Sideline;

/// <summary>Has a component take its steps while the play waits for the player: for what lets him go on.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AlwaysAwakeAttribute : Attribute;
