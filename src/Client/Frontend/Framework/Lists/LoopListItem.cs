using Sideline;

/// <summary>What shows one item of a loop list.</summary>
public abstract class LoopListItem : Component
{
    public abstract void UpdateItem(object? data);
}
