/// <summary>
/// A cell of a recycling list. It shows one item after the other as the list scrolls. Derive from
/// <see cref="ScrollableCell{T}"/>.
/// </summary>
public class ScrollableCell : View
{
    /// <summary>Whether it hides while it has no item.</summary>
    public bool deactivateIfNull = true;

    protected ScrollableAreaController? controller;
    protected object? dataObject;
    protected int dataIndex;
    protected float cellHeight;
    protected float cellWidth;
    protected ScrollableCell? parentCell;
    protected object?[]? objects;

    /// <summary>The item that it shows. Setting it shows another.</summary>
    public object? DataObject
    {
        get => dataObject;
        set
        {
            dataObject = value;
            ConfigureCellData();
        }
    }

    /// <summary>Where its item is in the list.</summary>
    public int DataIndex => dataIndex;

    /// <summary>What the screen handed to all cells.</summary>
    public object?[]? Objects { get => objects; set => objects = value; }

    /// <summary>Whether its item is the one that the list was last told of.</summary>
    public virtual bool IsSelected => controller?.SelectIndex == dataIndex;

    /// <summary>Takes an item, or none past the end of the list.</summary>
    public virtual void Init(
        ScrollableAreaController? controller,
        object? data,
        int index,
        float cellHeight = 0,
        float cellWidth = 0,
        ScrollableCell? parentCell = null,
        object?[]? objects = null)
    {
        (this.controller, dataObject, dataIndex) = (controller, data, index);
        (this.cellHeight, this.cellWidth, this.parentCell, this.objects) = (cellHeight, cellWidth, parentCell, objects);
        if (deactivateIfNull)
        {
            Object.Active = data is not null;
        }
    }

    /// <summary>Shows its item. It is also called when there is none.</summary>
    public virtual void ConfigureCellData()
    {
    }

    /// <summary>Another item was selected.</summary>
    public virtual void NotifyAction()
    {
    }

    /// <summary>Shows its item anew.</summary>
    public void ConfigureCell() => ConfigureCellData();

    /// <summary>Makes its item the selected one.</summary>
    public void Select() => controller?.NotifyCell(dataIndex);
}
