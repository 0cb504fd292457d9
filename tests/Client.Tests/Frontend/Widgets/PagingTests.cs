using System.Numerics;
using Sideline;

public sealed class PagingTests : WidgetSceneTests
{
    [Theory]
    [InlineData(-150, 6, 0, 4)] // A flick carries twice as far.
    [InlineData(150, 6, 0, 2)]
    [InlineData(-150, 30, 5, 3)]
    [InlineData(-260, 30, 5, 4)]
    [InlineData(260, 30, 5, 2)]
    [InlineData(0, 1, 0, 3)]
    public void A_late_page_of_a_book_turns_as_easily_either_way(float way, int frames, int resting, int page)
    {
        Open("Books");
        PageManager book = At<PageManager>("Book/View");
        book.pageView.GotoPage(3, anim: false);
        int arrivals = 0;
        book.onScrollOver.Add(() => arrivals++);
        User.Drag("Book/View", new Vector2(way, 0), frames, resting);
        Play(60);

        Assert.Equal((page, way == 0 ? 0 : 1), (book.pageView.currentPage, arrivals));
        Assert.Equal(page, book.group.Chosen?.Get<PageToggle>()?.index);
        Canvas.Of(book.Object)?.LayOut();
        Assert.Equal(At<Place>("Book/View").Box.X, At<Place>($"page{page}").Box.X, 0.01f);
    }

    [Fact]
    public void A_book_that_is_filled_anew_keeps_its_pages_and_begins_on_the_first()
    {
        Open("Books");
        PageManager book = At<PageManager>("Book/View");
        foreach ((int items, int pages, int slots) in new[] { (11, 2, 60), (71, 8, 80), (30, 3, 80) })
        {
            book.GotoPage(1);
            At<BookTour>("WidgetTour/Books").Fill(items);
            Play(3);
            Assert.Equal((pages, slots, 0), (book.pageCount, book.GetSumSlotNum(), book.pageView.currentPage));
            Assert.Equal(Enumerable.Range(1, items), Numbers(book.PageParrent).Order());
            Assert.Equal(
                Enumerable.Range(1, pages).Select(number => $"{number}"),
                book.toggleParrent.GetAllInChildren<PageToggle>().Select(toggle => toggle.lable.Text));
        }

        book.TurnToPageBySlot(book.GetPagesData(25)!);
        Assert.Equal((2, 25), (book.pageView.currentPage, book.SelectSlotIndex));
    }

    [Fact]
    public void A_column_of_given_pages_turns_upward_and_keeps_its_order_when_it_is_set_up_again()
    {
        Open("Carousels");
        PageView column = At<PageView>("Column/View");
        User.Drag("Column/View", new Vector2(0, -54), 30, 3);
        Play(40);
        Assert.Equal(2, column.content.Object.Children[^1].Get<TourTile>()?.Number);

        column.ReInit();
        Assert.Equal(
            [0, -54, -108], Enumerable.Range(1, 3).Select(n => User.See($"Pages/Tile{n}").Transform.LocalPosition.Y));
    }

    [Fact]
    public void A_carousel_tells_its_slots_who_is_in_the_middle_and_paints_that_one_last()
    {
        Open("Carousels");
        CenterView carousel = At<CenterView>("Carousel/View");
        Assert.Equal([4], Picked(carousel.Object));
        User.Drag("Carousel/View", new Vector2(-190, 0), 30, 3);
        Play(40);

        Assert.Equal([6], Picked(carousel.Object));
        Assert.Equal(carousel.CenterItem, carousel.content.Object.Children[^1]);
        Assert.Equal(1.2f * MathF.Sin(1), carousel.CenterItem!.Transform.LocalScale.X, 0.001f);
    }

    [Fact]
    public void A_scripted_row_tells_its_script_of_the_middle_and_locks_a_single_item()
    {
        Open("Carousels");
        ChildOnCenter row = At<ChildOnCenter>("Row/View");
        User.Drag("Row/View", new Vector2(130, 0), 30, 3);
        Assert.Equal([2], Picked(row.Object));
        Assert.Equal("2 / 12", At<Label>("Row/Number").Text);

        row.Init([1], row.Find("../Tile")!, null, move: false, 0);
        Play(3);
        User.Drag("Row/View", new Vector2(130, 0), 5);
        Assert.Equal((false, 0f), (row.Enabled, row.Position));
    }

    [Theory]
    [InlineData(-30, 4, 1)]
    [InlineData(-200, 30, 0)]
    [InlineData(-240, 30, 1)]
    [InlineData(240, 4, 0)]
    public void A_swipe_or_more_than_half_a_view_turns_a_scripted_page(float way, int frames, int page)
    {
        Open("Carousels");
        PageOnCenter leaves = At<PageOnCenter>("Leaves/View");
        User.Drag("Leaves/View", new Vector2(way, 0), frames);
        Play(40);
        Assert.Equal((page, -460f * page), (leaves.currentPage, leaves.Position));
        Assert.Equal([13, 14], Numbers(leaves.FindItemByIndex(3)!));
    }

    [Theory]
    [InlineData("Loop/View", 0, 1, 5)]
    [InlineData("LoopAcross/View", 1, 0, 2)]
    public void A_loop_list_reaches_its_last_item_with_few_slots_a_frame(string path, int x, int y, int across)
    {
        Open("Books");
        LoopList list = At<LoopList>(path);
        list.scrollRect!.Offset = list.scrollRect.Limit * new Vector2(x, y);
        Play(1);
        Assert.Equal(list.updateCountPerFrame + 1, Numbers(list.Object).Count());
        Play(10);
        Assert.Equal(999, Numbers(list.Object).Max());
        Assert.Equal(across * list.displayRowCount, list.scrollRect.Content!.Object.Children.Length);
    }

    [Fact]
    public void The_last_page_of_a_grid_ends_with_its_last_line()
    {
        Open("Books");
        ScrollViewPage sheets = At<ScrollViewPage>("Sheets/View");
        Assert.Equal([0, 2, 4, 5], sheets.pageArray);
        User.Drag("Sheets/View", new Vector2(0, -540), 20, 3);
        Play(120);
        Assert.Equal(3, sheets.pageMgr.toggleList.FindIndex(toggle => toggle.IsOn));
        Assert.Equal(At<ScrollView>("Sheets/View").Limit.Y, At<ScrollView>("Sheets/View").Offset.Y, 0.5f);

        Engine.Current.Input.Point(At<ScrollView>("Sheets/View").Touch.Box.Centre);
        Engine.Current.Input.Scroll(1);
        Play(120);
        Assert.Equal(2, sheets.index);
    }

    [Theory]
    [InlineData(-40, 1)]
    [InlineData(-600, 2)]
    [InlineData(40, 0)]
    public void A_snapper_goes_to_the_nearest_item_or_else_the_way_of_the_fling(float way, int item)
    {
        Open("Carousels");
        DragSnapper snapper = At<DragSnapper>("Snapper/View");
        User.Drag("Snapper/View", new Vector2(way, 0), 8);
        Play(40);
        Assert.Equal(item * 280, snapper.scrollRect.Offset.X, 0.1f);
        Assert.True(snapper.scrollRect.Enabled);
    }

    [Fact]
    public void A_swiped_row_settles_with_one_slot_in_the_middle()
    {
        Open("Carousels");
        TourSwipeRow row = At<TourSwipeRow>("Swipe/View");
        User.Drag("Swipe/View", new Vector2(-250, 0), 10, 10);
        Play(60);
        Assert.Equal(3, row.GetCurrentValue());
        Assert.Equal([-180, 0, 180], row.Slot[2..5].Select(slot => slot.Transform.LocalPosition.X));
    }

    private static IEnumerable<int> Numbers(SceneObject list)
        => list.GetAllInChildren<TourTile>().Select(tile => tile.Number);

    private static IEnumerable<int> Picked(SceneObject list)
        => list.GetAllInChildren<TourTile>().Where(tile => tile.Picked.Active).Select(tile => tile.Number);
}
