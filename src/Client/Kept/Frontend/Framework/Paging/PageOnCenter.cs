using Sideline;

/// <summary>Deals a list out to <see cref="ChildPageItem"/>s, of which a swipe turns one at a time.</summary>
public sealed class PageOnCenter : ScriptedCentringView
{
    private const float SwipeLength = 10;
    private const float SwipeSeconds = 0.2f;

    /// <summary>Whether drags are taken even after the game has lost the player's attention.</summary>
    public bool dragEnableOutSide = true;

    private bool mIsIn;

    /// <summary>For the screen to raise.</summary>
    public Signal onScrollOver { get; } = new();

    /// <summary>For the screen to raise.</summary>
    public Signal onPageChange { get; } = new();

    /// <inheritdoc/>
    protected override float Damping => 0.25f;

    /// <inheritdoc/>
    protected override bool TakesDrags => dragEnableOutSide || mIsIn;

    /// <summary>Shows a list.</summary>
    /// <param name="list">The items.</param>
    /// <param name="item">What the pages are copies of; its size is given in units.</param>
    /// <param name="page">The page to begin with.</param>
    /// <param name="pageNum">The items of a page.</param>
    public void Init(List<object> list, SceneObject item, int page, int pageNum)
    {
        object[][] shares = [.. list.Chunk(Math.Max(pageNum, 1))];
        SceneObject[] pages = Provide(shares.Length, item);
        foreach ((SceneObject child, object[] share) in pages.Zip(shares))
        {
            child.Get<ChildPageItem>()?.SetData([.. share]);
        }

        (currentPage, mIsIn, dragEnableOutSide) = (Math.Max(Math.Min(page, totalPage - 1), 0), true, true);
        LineUp();
        SetRectTrasformSizeDelta(totalPage, content, content);
        if (pages.Length > 0)
        {
            Centre(pages[currentPage], anim: false);
        }
    }

    /// <summary>Makes a place as long as so many cells of a grid, whose first child tells their size.</summary>
    public void SetRectTrasformSizeDelta(int count, Place rect, Place grid)
    {
        int lines = (count + grid.Columns - 1) / grid.Columns;
        Box cell = grid.Object.Children is [{ } first, ..] ? first.Get<Place>()?.Box ?? default : default;
        Extent? length = new(0, MathF.Max((lines * ((horizontal ? cell.W : cell.H) + grid.Gap)) - grid.Gap, 0));
        (rect.Width, rect.Height) = horizontal ? (length, rect.Height) : (rect.Width, length);
    }

    /// <inheritdoc/>
    public override void ChangePage(int page, bool anim)
    {
        DropDrag();
        if (page != currentPage)
        {
            currentPage = page;
            if (FindItemByIndex(page) is { } chosen)
            {
                Centre(chosen, anim);
            }
        }
    }

    /// <inheritdoc/>
    protected override int? IndexOf(SceneObject child) => child.SiblingIndex;

    /// <inheritdoc/>
    protected override void Settle(in Drag drag)
    {
        float way = MathF.Abs(drag.Travel) > SwipeLength && drag.Seconds < SwipeSeconds ? drag.Travel
            : MathF.Abs(drag.ContentTravel) > ViewLength / 2 ? drag.ContentTravel
            : 0;
        float onward = horizontal ? -way : way;
        if (onward > 0)
        {
            OnNextPage();
        }
        else if (onward < 0)
        {
            OnPrePage();
        }

        // A page that is not turned glides back.
        _enableUpdate = true;
    }

    /// <inheritdoc/>
    protected override void OnFocus(bool focused)
    {
        if (!focused)
        {
            mIsIn = false;
            EndDrag();
        }
    }
}
