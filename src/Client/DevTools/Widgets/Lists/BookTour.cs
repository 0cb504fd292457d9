/*
 * Fills a paged book, the loop lists and a grid of tiles with plain numbers when the scene starts,
 * and connects the grid's page toggles to its pages.
 */
using Sideline;

/// <summary>Fills the page of the widgets' scene whose lists turn pages or recycle their slots.</summary>
public sealed class BookTour : Component
{
    private const int GridItems = 26;

    public PageManager Book = null!;
    public ScrollViewPage Sheets = null!;
    public TourTile Tile = null!;
    public LoopList[] Loops = [];

    /// <summary>Fills the book anew.</summary>
    public void Fill(int count)
    {
        Book.FillingPage(Enumerable.Range(1, count).Select(number => new TourBookSlot.Item(number)).ToList());
        Book.UpdatePageToggle();
        Book.StartPageView();
    }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        Fill(53);
        Array.ForEach(Loops, list => list.SetData(Enumerable.Range(1, 999).ToList()));
        for (int number = 1; number <= GridItems; number++)
        {
            // The number is handed over in the callback because TourTile shows its Number when it
            // is created.
            Template.Of(Tile.Object).Copy<TourTile>(Sheets.grid.Object, tile => tile.Number = number)
                .Object.Active = true;
        }

        // A page is two rows: with 4 columns it would hold 8 of the 26 tiles.
        Sheets.ShowScrollRollInfo(GridItems, 2 * Sheets.grid.Columns, rowNum: 2);
        foreach ((int page, Toggle toggle) in Sheets.pageMgr.toggleList.Index())
        {
            toggle.Touch.Clicked.Add(() => Sheets.ShowPageByIndex(page));
        }
    }
}
