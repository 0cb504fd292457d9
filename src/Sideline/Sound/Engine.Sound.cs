namespace Sideline;

/// <content>Sound.</content>
public sealed partial class Engine
{
    /// <summary>Everything that is heard.</summary>
    public Audio Audio { get; } = new();
}
