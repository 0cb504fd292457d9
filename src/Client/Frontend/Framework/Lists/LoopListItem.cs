using Sideline;

/// <summary>What shows one item of a loop list.</summary>
[StandIn("there is no loop list that shows its items in these")]
public abstract class LoopListItem : Component
{
    public abstract void UpdateItem(object? data);
}
