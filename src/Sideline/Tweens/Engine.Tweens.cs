namespace Sideline;

/// <content>Changes over time.</content>
public sealed partial class Engine
{
    /// <summary>Everything that changes by itself over time.</summary>
    public TweenList Tweens { get; } = new();
}
