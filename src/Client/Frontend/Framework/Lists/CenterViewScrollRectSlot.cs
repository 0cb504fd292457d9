/// <summary>A cell of a scroll view that keeps one of its cells in the middle.</summary>
[StandIn("there is no scroll view that centres its cells")]
public abstract class CenterViewScrollRectSlot : View
{
    /// <summary>Takes an item.</summary>
    public abstract void InitSlotData(object? data);

    /// <summary>The item.</summary>
    public abstract object? GetSlotData();

    /// <summary>Shows the item.</summary>
    public abstract void UpdateUI();
}
