using System.Collections;
using System.Numerics;
using Sideline;

/// <summary>
/// A list of any length in the scroll view on its object. It has only as many cells as cover the view and one line
/// more; the line that leaves at one end comes back at the other, with other items.
/// </summary>
public sealed partial class ScrollableAreaController : Component
{
    /// <summary>Where the first cell stands.</summary>
    public INITSTATE initStae;

    /// <summary>
    /// What the cells are copies of: an object that rests. None for the first cell that lies below the list.
    /// </summary>
    public ScrollableCell? cellPrefab;

    /// <summary>What moves and holds the cells.</summary>
    public Place content = null!;

    /// <summary>What is seen in their place when there is no item.</summary>
    public SceneObject? Nothing;

    /// <summary>The cells of one line, across the way that it scrolls.</summary>
    public int NUMBER_OF_COLUMNS = 1;

    /// <summary>The width of a cell with the gap to the next.</summary>
    public float cellWidth = 30;

    /// <summary>The height of a cell with the gap to the next.</summary>
    public float cellHeight = 25;

    /// <summary>How many lines are seen at once; 0 for as many as fit.</summary>
    public int visibleNnm;

    /// <summary>Where the content rests, with y upward.</summary>
    public Vector2 custom_offset_localposition;

    /// <summary>From how far beside that it comes when it is filled across frames.</summary>
    public Vector2 custom_enter_anim_localposition;

    /// <summary>Whether it comes from there.</summary>
    public bool be_anim = true;

    /// <summary>How many cells <see cref="InitStyle.Async"/> fills in a frame.</summary>
    public int initAyncNumPerFrame = 1;

    /// <summary>How many cells <see cref="InitStyle.AsyncBatch"/> fills at once.</summary>
    public int batchNumInitFrame = 3;

    public InitStyle initMode;

    /// <summary>The item that cells were last told of.</summary>
    public int SelectIndex;

    /// <summary>Called when a finger lets go at the far end.</summary>
    public Action? EndDragHandler;

    /// <summary>Line L of the list lies in the cells from L times the columns on, counted round and round.</summary>
    private readonly List<ScrollableCell> _cells = [];
    private IList? allCellsData;
    private object?[]? paraObjects;
    private int visibleCellsRowCount;
    private int initialIndex;
    private int _filled;
    private bool dataReady;
    private Func<IEnumerator>? _waiting;
    private Box _view;
    private Vector2 _grip;

    /// <summary>The scroll view on its object.</summary>
    public ScrollView? rect { get; private set; }

    /// <summary>Anything that the screen wants to keep here.</summary>
    public object? CellData { get; set; }

    public float CellWidth => cellWidth;

    public float CellHeight => cellHeight;

    public int NumberOfColumns => NUMBER_OF_COLUMNS;

    private bool IsAcross => rect?.Across == true;

    private float LineLength => IsAcross ? cellWidth : cellHeight;

    private float ViewLength => IsAcross ? _view.W : _view.H;

    private int Lines => ((allCellsData?.Count ?? 0) + NUMBER_OF_COLUMNS - 1) / NUMBER_OF_COLUMNS;

    private int FirstIndex => initialIndex * NUMBER_OF_COLUMNS;

    private IEnumerable<ScrollableCell> CellsInUse => Enumerable.Range(FirstIndex, _filled).Select(CellOf);

    /// <summary>
    /// Shows a list from its start, or from where its selected item is seen; one that is hidden does so once it is seen.
    /// </summary>
    /// <param name="cellDataList">The items; the list stays the screen's.</param>
    /// <param name="initAfter">Called at the end of the frame in which the last cell was filled.</param>
    /// <param name="initBefore">Called before the first cell is filled.</param>
    /// <param name="endDragCall">Called whenever a finger lets go at the far end.</param>
    /// <param name="objects">Handed to every cell.</param>
    public void InitializeWithData(
        IList cellDataList,
        Action? initAfter = null,
        Action? initBefore = null,
        Action? endDragCall = null,
        object?[]? objects = null)
    {
        (paraObjects, EndDragHandler) = (objects, endDragCall);
        Begin(() => Fill(cellDataList, isFromStart: true, initBefore, initAfter));
    }

    /// <summary>Shows what a list has become, from where the player is in it.</summary>
    public void Refill(IList items, params object?[] objects)
    {
        paraObjects = objects;
        Begin(() => Fill(items, isFromStart: false));
    }

    /// <summary>Has every list below a view begin anew, so that nobody sees what it held the last time.</summary>
    internal static void ClearBelow(SceneObject view)
        => view.GetAllInChildren<ScrollableAreaController>(inactiveToo: true).ForEach(list => list.Clear());

    /// <summary>Shows neither items nor that there are none: they have yet to come.</summary>
    public void Clear()
    {
        StopRoutines();
        HideCells();
        (allCellsData, _waiting, SelectIndex) = (null, null, 0);
        Nothing?.Active = false;
        rect?.Offset = Vector2.Zero;
    }

    /// <summary>Shows a list from its start, and keeps the style for later ones.</summary>
    public void InitializeWithDataType(
        IList cellDataList,
        InitStyle initStyle,
        Action? initAfter = null,
        Action? initBefore = null,
        Action? endDragCall = null,
        object?[]? objects = null)
    {
        initMode = initStyle;
        InitializeWithData(cellDataList, initAfter, initBefore, endDragCall, objects);
    }

    /// <summary>Selects an item and tells every cell.</summary>
    public void NotifyCell(int index)
    {
        SelectIndex = index;
        foreach (ScrollableCell cell in CellsInUse.ToArray())
        {
            cell.OrNull()?.NotifyAction();
        }
    }

    /// <summary>
    /// Has the cell at an index, if it is seen, show an item; -1 finds the item in the list, which stays as it is.
    /// </summary>
    public void setCellsData(object? data, int index)
    {
        if (allCellsData is null && Object.ActiveInScene)
        {
            Run(SetLater(data, index));
        }

        int wanted = index == -1 ? allCellsData?.IndexOf(data) ?? -1 : index;
        CellsInUse.FirstOrDefault(cell => cell.DataIndex == wanted)?.DataObject = data;
    }

    /// <summary>The first cell that shows an item, or none.</summary>
    public ScrollableCell? GetFirstCell() => CellsInUse.FirstOrDefault(cell => cell.DataObject is not null);

    /// <summary>Says whether the content comes from beside its place.</summary>
    public void SetAnim(bool isAnimated) => be_anim = isAnimated;

    /// <summary>Nothing: line 0 is always first where the scroll view begins.</summary>
    public void SetInitPosition(float pos)
    {
    }

    /// <summary>Finds the scroll view, for who needs it before the list was ever active.</summary>
    public void ManulInitRect() => rect ??= Get<ScrollView>();

    /// <inheritdoc cref="content"/>
    public Place GetContent() => content;

    /// <summary>How many cells there are.</summary>
    public int GetVisibleCellsTotalCount() => _cells.Count;

    /// <summary>The first line that is seen.</summary>
    public int GetInitialIndex() => initialIndex;

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        ManulInitRect();
        NUMBER_OF_COLUMNS = Math.Max(NUMBER_OF_COLUMNS, 1);
        if (initStae != INITSTATE.CENTER && IsAcross != (initStae == INITSTATE.LEFT))
        {
            initStae = IsAcross ? INITSTATE.LEFT : INITSTATE.TOP;
        }

        content.Transform.LocalPosition = new Vector3(custom_offset_localposition, 0);
        Touchable touch = Object.GetOrAdd<Touchable>();
        touch.Pressed.Add(point => _grip = point);
        touch.Released.Add(OnEndDrag);
    }

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        if (_waiting is { } fill)
        {
            Begin(fill);
        }
    }

    /// <summary>Its cells rest with it; it comes back as it was.</summary>
    protected override void OnDisabled()
    {
        if (dataReady && allCellsData is { } items)
        {
            _waiting = () => Fill(items, isFromStart: false);
        }

        HideCells();
    }

    /// <summary>Late, so that the cells are right for where the view has scrolled to in this frame.</summary>
    protected override void OnLateFrame()
    {
        if (!dataReady)
        {
            return;
        }

        if (rect is not null && rect.Touch.Box is { } now && (now.W, now.H) != (_view.W, _view.H))
        {
            Measure();
            initialIndex = LineInView();
            for (_filled = 0; _filled < _cells.Count; _filled++)
            {
                Show(FirstIndex + _filled);
            }
        }

        Recycle();
    }

    private void OnEndDrag(Vector2 point)
    {
        bool isDrag = Vector2.Distance(point, _grip) > Touchable.Slop;
        if (isDrag && rect is { } view && (IsAcross ? view.Offset.X >= view.Limit.X : view.Offset.Y >= view.Limit.Y))
        {
            EndDragHandler?.Invoke();
        }
    }

    private IEnumerator SetLater(object? data, int index)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.FixedStep;
        setCellsData(data, index);
    }
}
