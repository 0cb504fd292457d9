using Sideline;

/// <summary>Marks an object whose children are tweened together, for a script to find.</summary>
public sealed class TweenGroup : Component;
