using Sideline;

/// <summary>A cell whose items are all of one kind. It has only to show one.</summary>
public abstract class ScrollableCell<T> : ScrollableCell
{
    /// <summary>What is seen while its item is the selected one.</summary>
    public SceneObject? Picked;

    /// <summary>
    /// The item that it shows now. It is another's cell once the list has moved: hand on the item, never the cell.
    /// </summary>
    public T Item => (T)dataObject!;

    /// <inheritdoc/>
    public sealed override void ConfigureCellData()
    {
        if (dataObject is T item)
        {
            Show(item);
            NotifyAction();
        }
    }

    /// <inheritdoc/>
    public override void NotifyAction() => Picked?.Active = IsSelected;

    /// <summary>Shows an item in place of the last one.</summary>
    protected abstract void Show(T item);
}
