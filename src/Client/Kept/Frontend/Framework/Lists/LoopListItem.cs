using Sideline;

/// <summary>What shows one item of a <see cref="LoopList"/>.</summary>
public abstract class LoopListItem : Component
{
    public abstract void UpdateItem(object? data);
}
