using Sideline;

/// <summary>A slot of a <see cref="CenterView"/>.</summary>
public class CenterViewScrollRectSlot : View
{
    /// <summary>Its number as a page, from 1.</summary>
    public int index;

    /// <summary>For a kind of slot to read: whether a click should bring it to the middle.</summary>
    public bool clickToCenter;

    /// <summary>For a kind of slot to keep: whether it is in the middle.</summary>
    public bool isCenter;

    /// <summary>It has become the one in the middle.</summary>
    public Signal centerEvent { get; } = new();

    /// <summary>Another slot has become the one in the middle.</summary>
    public Signal notCentEvent { get; } = new();

    /// <inheritdoc cref="InitSlotData"/>
    public void InitData(object? data) => InitSlotData(data);

    /// <inheritdoc cref="GetSlotData"/>
    public object? GetData() => GetSlotData();

    /// <summary>Takes an item.</summary>
    public virtual void InitSlotData(object? data) { }

    /// <summary>The item.</summary>
    public virtual object? GetSlotData() => null;

    /// <summary>Shows the item.</summary>
    public virtual void UpdateUI() { }
}
