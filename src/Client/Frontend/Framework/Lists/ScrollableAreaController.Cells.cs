using System.Collections;
using System.Numerics;
using Sideline;

/// <content>Making, placing and filling the cells.</content>
public sealed partial class ScrollableAreaController
{
    private ScrollableCell CellOf(int index) => _cells[index % _cells.Count];

    private void HideCells()
    {
        (dataReady, _filled) = (false, 0);
        foreach (ScrollableCell cell in _cells)
        {
            cell.OrNull()?.Object.Active = false;
        }
    }

    private void Begin(Func<IEnumerator> fill)
    {
        StopRoutines();
        (dataReady, _filled, _waiting) = (false, 0, fill);

        // Cells that are filled at once only change what they show: hidden in between, they would come in anew.
        if (initMode != InitStyle.BlockAll)
        {
            HideCells();
        }

        if (Object.ActiveInScene)
        {
            Run(fill());
        }
    }

    private IEnumerator Fill(IList items, bool isFromStart, Action? before = null, Action? after = null)
    {
        if (initMode != InitStyle.BlockAll)
        {
            yield return Wait.EndOfFrame;
        }

        before?.Invoke();
        bool beginsAnew = isFromStart || allCellsData is null;
        allCellsData = items;
        Nothing?.Active = items.Count == 0;
        Measure();
        bool comesIn = be_anim && initMode is InitStyle.Async or InitStyle.AsyncBatch;
        rect?.Velocity = Vector2.Zero;
        rect?.Offset = !beginsAnew ? Vector2.Clamp(rect.Offset, Vector2.Zero, rect.Limit)
            : comesIn ? custom_enter_anim_localposition * new Vector2(-1, 1)
            : Beginning(items);
        initialIndex = LineInView();
        while (_filled < _cells.Count)
        {
            Show(FirstIndex + _filled++);
            if (initMode == InitStyle.Async ? _filled % Math.Max(initAyncNumPerFrame, 1) == 0
                : initMode == InitStyle.AsyncBatch && _filled >= batchNumInitFrame)
            {
                yield return null;
            }
        }

        (dataReady, _waiting) = (true, null);
        if (after is not null)
        {
            yield return Wait.EndOfFrame;
            after();
        }
    }

    /// <summary>The start of the list, or so far on that the selected item is seen.</summary>
    private Vector2 Beginning(IList items)
    {
        ScrollableCell any = _cells[0];
        int selected = Enumerable.Range(0, items.Count).FirstOrDefault(index =>
        {
            any.Init(this, items[index], index, 0, 0, null, paraObjects);
            return any.IsSelected;
        });
        float place = MathF.Max((((selected / NUMBER_OF_COLUMNS) + 1) * LineLength) - ViewLength, 0);
        return IsAcross ? new Vector2(place, 0) : new Vector2(0, place);
    }

    /// <summary>
    /// A view has its size only once it stands in its screen, and another when the window changes: so cells are made
    /// here, and never fewer.
    /// </summary>
    private void Measure()
    {
        Canvas.Of(Object)?.LayOut();
        _view = rect?.Touch.Box ?? default;
        visibleCellsRowCount = visibleNnm != 0 ? visibleNnm : (int)Math.Ceiling((double)ViewLength / LineLength);
        Template? pattern = null;
        while (_cells.Count < NUMBER_OF_COLUMNS * (visibleCellsRowCount + 1))
        {
            cellPrefab ??= Object.GetInChildren<ScrollableCell>(inactiveToo: true)
                ?? throw new InvalidOperationException($"The list \"{Object.Path}\" has no cell to copy.");
            pattern ??= Template.Of(cellPrefab.Object);
            _cells.Add(pattern.Copy<ScrollableCell>(content.Object, cell => cell.Object.Active = false));
            _cells[^1].Object.Name = $"Cell{_cells.Count - 1}";
        }

        Extent length = new(0, Lines * LineLength);
        (content.Width, content.Height) = IsAcross ? (length, new Extent(1, 0)) : (new Extent(1, 0), length);
    }

    private int LineInView()
    {
        float scrolled = (IsAcross ? rect?.Offset.X : rect?.Offset.Y) ?? 0;
        return Math.Clamp((int)(scrolled / LineLength), 0, Math.Max(Lines - visibleCellsRowCount, 0));
    }

    /// <summary>
    /// Fills the cells of the lines that have come into view, each once however far the view has leapt.
    /// </summary>
    private void Recycle()
    {
        int before = FirstIndex;
        initialIndex = LineInView();
        for (int index = FirstIndex; FirstIndex != before && index < FirstIndex + _cells.Count; index++)
        {
            if (index < before || index >= before + _cells.Count)
            {
                Show(index);
            }
        }
    }

    private void Show(int index)
    {
        ScrollableCell cell = CellOf(index);
        object? item = index < allCellsData?.Count ? allCellsData[index] : null;
        cell.Object.Active = item is not null || !cell.deactivateIfNull;
        Put(cell.Get<Place>() ?? cell.Object.Add<Place>(), index / NUMBER_OF_COLUMNS, index % NUMBER_OF_COLUMNS);
        cell.Init(this, item, index, 0, 0, null, paraObjects);
        cell.ConfigureCellData();
    }

    /// <summary>A cell keeps the size that its template gives it, and stands in the middle of its slot.</summary>
    private void Put(Place cell, int line, int across)
    {
        float spare = initStae == INITSTATE.CENTER ? MathF.Max(ViewLength - (Lines * LineLength), 0) / 2 : 0;
        Extent along = new(0, spare + ((line + 0.5f) * LineLength));
        float breadth = IsAcross ? cellHeight : cellWidth;
        Extent beside = initStae == INITSTATE.UPPER_LEFT
            ? new Extent(0, (across + 0.5f) * breadth)
            : new Extent(0.5f, across * breadth);
        (cell.At, cell.Pivot) = (Anchor.TopLeft, new Anchor(0, 0));
        (cell.X, cell.Y) = IsAcross ? (along, beside) : (beside, along);
    }
}
