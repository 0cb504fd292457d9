using System.Collections;
using System.Numerics;
using Sideline;

/// <summary>
/// A light recycling grid in the scroll view on its object. It spreads the room that its slots leave across as gaps,
/// and fills only a few slots in a frame.
/// </summary>
public sealed class LoopList : Component
{
    public Direction direction;

    /// <summary>What the slots are copies of. It has a <see cref="LoopListItem"/>.</summary>
    public SceneObject? slotPrefab;

    /// <summary>For the screen: the list gives all slots one size.</summary>
    public SlotSizeMode slotSizeMode;

    public Vector2 slotSize;

    /// <summary>Shifts all slots, with y upward.</summary>
    public Vector2 slotOffset;

    /// <summary>The slots of one line, across the way that it scrolls.</summary>
    public int countPerRow = 1;

    /// <summary>One less than the slots that a frame fills at most.</summary>
    public int updateCountPerFrame = 2;

    private readonly Stack<SceneObject> slotCache = [];
    private readonly List<Slot> slots = [];
    private Place? content;
    private bool dirty;
    private bool firstFrame = true;
    private bool everCalculateSize;

    public enum Direction
    {
        Vertical,
        Horizontal,
    }

    public enum SlotSizeMode
    {
        Fixed,
        Variant,
    }

    public ScrollView? scrollRect { get; private set; }

    public IList? dataList { get; private set; }

    /// <summary>Whether it could not be set up, and so does nothing.</summary>
    public bool stateError { get; private set; }

    /// <summary>The room between two slots.</summary>
    public float gap { get; private set; }

    /// <summary>The lines that cover the view, and one more.</summary>
    public int displayRowCount { get; private set; }

    public int displayCount => countPerRow * displayRowCount;

    /// <summary>From the corner of a slot to that of the next across (x) and to that of the next line (y).</summary>
    private Vector2 deltaPosition => Upright(slotSize) + new Vector2(gap);

    /// <summary>Shows a list, which stays the screen's.</summary>
    public void SetData(IList? list)
    {
        dataList = list ?? throw new NullReferenceException("data list is null");
        KeepOnly(0, 0);
        MarkListChanged();
    }

    /// <summary>Has the slots brought in line with the view in the next frame.</summary>
    public void MarkDirty() => dirty = !stateError;

    /// <summary>Has the list measured anew as well.</summary>
    public void MarkListChanged()
    {
        everCalculateSize = false;
        MarkDirty();
    }

    /// <summary>Nothing: the screen changes its list, and calls <see cref="SetData"/>.</summary>
    public void Insert(int index, object? item) { }

    /// <inheritdoc cref="Insert"/>
    public void Add(object? item) { }

    /// <inheritdoc cref="Insert"/>
    public void RemoveAt(int index, int count) { }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        scrollRect = Get<ScrollView>();
        stateError = scrollRect is null || slotPrefab == null;
        if (stateError)
        {
            Log.Error($"{(scrollRect is null ? nameof(scrollRect) : nameof(slotPrefab))} is null");
            return;
        }

        countPerRow = Math.Max(countPerRow, 1);
        content = scrollRect?.Content;
        scrollRect?.Moved.Add(_ => MarkDirty());
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (!dirty || scrollRect is null || content is null || slotPrefab is null)
        {
            return;
        }

        if (firstFrame || dataList is null)
        {
            (dirty, firstFrame) = (firstFrame, false);
            return;
        }

        if (!everCalculateSize)
        {
            Measure(scrollRect, content, dataList.Count);
        }

        int first = countPerRow * (int)MathF.Floor(Upright(scrollRect.Offset).Y / deltaPosition.Y);
        int end = Math.Min(first + displayCount, dataList.Count);
        KeepOnly(first, end);
        int made = 0;
        for (int index = Math.Max(first, 0); index < end && made <= updateCountPerFrame; index++)
        {
            if (!IsShown(index))
            {
                Show(slotCache.TryPop(out SceneObject? spare) ? spare : slotPrefab.Copy(content.Object), index);
                made++;
            }
        }

        dirty = made > 0;
    }

    /// <summary>A list that scrolls sideways is reckoned as one that scrolls down, with x and y exchanged.</summary>
    private Vector2 Upright(Vector2 value) => direction == Direction.Vertical ? value : new Vector2(value.Y, value.X);

    private void Measure(ScrollView scroller, Place holder, int count)
    {
        Canvas.Of(Object)?.LayOut();
        Vector2 view = Upright(new Vector2(scroller.Touch.Box.W, scroller.Touch.Box.H));
        gap = (view.X / countPerRow) - Upright(slotSize).X;
        displayRowCount = (int)MathF.Ceiling((view.Y - gap) / deltaPosition.Y) + 1;
        int lines = (count + countPerRow - 1) / countPerRow;
        Vector2 size = Upright(view with { Y = MathF.Max(view.Y, lines * deltaPosition.Y) });
        (holder.Width, holder.Height) = (new Extent(0, size.X), new Extent(0, size.Y));
        everCalculateSize = true;
    }

    private void KeepOnly(int first, int end)
    {
        for (int i = slots.Count - 1; i >= 0; i--)
        {
            if (slots[i].index < first || slots[i].index >= end)
            {
                slots[i].rectTransform.Object.Active = false;
                slotCache.Push(slots[i].rectTransform.Object);
                slots.RemoveAt(i);
            }
        }
    }

    private bool IsShown(int index)
    {
        foreach (Slot slot in slots)
        {
            if (slot.index == index)
            {
                return true;
            }
        }

        return false;
    }

    private void Show(SceneObject thing, int index)
    {
        Place place = thing.GetOrAdd<Place>();
        slots.Add(new Slot(index, place));
        Vector2 cell = new((index % countPerRow) + 0.5f, (index / countPerRow) + 0.5f);
        Vector2 middle = Upright(cell * deltaPosition) + (slotOffset * new Vector2(1, -1));
        (place.At, place.Pivot) = (Anchor.TopLeft, new Anchor(0, 0));
        (place.X, place.Y) = (new Extent(0, middle.X), new Extent(0, middle.Y));
        thing.Active = true;
        thing.Get<LoopListItem>()?.UpdateItem(dataList?[index]);
    }

    private readonly record struct Slot(int index, Place rectTransform);
}
