using System.Collections;
using Sideline;

/// <summary>
/// Shows items as a book whose pages are grids of slots, with a numbered toggle for each page. A screen calls
/// <see cref="FillingPage"/>, <see cref="UpdatePageToggle"/> and <see cref="StartPageView"/> for every new list.
/// </summary>
public sealed class PageManager : CentringManager
{
    /// <summary>
    /// The first page, of which the others are copies. This and the other originals are only needed for filling.
    /// </summary>
    [SetByCode]
    public Page page = null!;

    /// <summary>What the slots are copies of.</summary>
    [SetByCode]
    public PageSlot pageItem = null!;

    /// <summary>What the toggles are copies of.</summary>
    [SetByCode]
    public PageToggle pageToggle = null!;

    /// <summary>The scale of the slots.</summary>
    public float childScale = 1;

    /// <summary>The width of a page on a screen that is shaped like a tablet's; 0 for the same.</summary>
    public float Ipad_with;

    /// <summary>Whether pages shrink with their distance from the middle.</summary>
    public bool SetAutoScale;

    /// <summary>Holds the toggles. They stand before its last child, which is meant to be an arrow.</summary>
    [SetByCode]
    public ToggleGroup group = null!;

    /// <summary>The page that was current when a slot was last selected.</summary>
    public int SelectPage;

    /// <summary>The place of that slot among all.</summary>
    public int SelectSlotIndex;

    private readonly List<Page> pageList = [];
    private readonly List<PageSlot> itemList = [];
    private readonly List<PageToggle> pageToggleList = [];
    private readonly List<PagesData> dataList = [];
    private PageView? m_pageView;
    private bool isInited;

    public PageView pageView
        => m_pageView ??= Get<PageView>() ?? throw new InvalidOperationException($"\"{Object.Path}\" has no view.");

    /// <summary>How many pages the items need.</summary>
    public int pageCount
        => dataList.Count > 0 && page.Count > 0 ? GetCeillingNum((float)dataList.Count / page.Count) : 0;

    public SceneObject PageParrent => pageView.content.Object;

    public SceneObject toggleParrent => group.Object;

    private bool flag_FirstFillPage => pageList.Count == 0;

    public int GetCeillingNum(float number) => (int)MathF.Ceiling(number);

    public int GetSumSlotNum() => itemList.Count;

    public int GetNeedSlotNum() => dataList.Count;

    public PageSlot? GetPageSlotInItemList(int index) => itemList.ElementAtOrDefault(index);

    public PagesData? GetPagesData(int index) => dataList.ElementAtOrDefault(index);

    public int GetIndexOfItem(PageSlot slot) => itemList.IndexOf(slot);

    /// <summary>Shows items. An empty list only puts the pages away.</summary>
    public void FillingPage<T>(List<T> items)
        where T : PagesData
    {
        if (items.Count == 0)
        {
            Log.Info("#####");
            pageList.ForEach(each => Show(each.Object, PageParrent, isNeeded: false));
            return;
        }

        dataList.Clear();
        dataList.AddRange(items.Cast<PagesData>());
        if (flag_FirstFillPage)
        {
            StartCreatePage();
        }

        CreatePage();
    }

    /// <summary>Gives the first page its slots.</summary>
    public void StartCreatePage()
    {
        Show(page.Object, PageParrent, isNeeded: true);
        page.grid.OrNull()?.Flow = Flow.Grid;
        Template pattern = Template.Of(pageItem.Object);
        for (int i = 0; i < page.Count; i++)
        {
            SceneObject slot = pattern.Copy(page.Object);
            (slot.Name, slot.Active) = ($"PageSlot{i}", true);
            (slot.Transform.LocalPosition, slot.Transform.LocalScale) = (default, new(childScale));
        }

        Adopt(page);
    }

    /// <summary>Makes the pages that are missing, puts away those that are left over, and fills the slots.</summary>
    public void CreatePage()
    {
        CreateNumPage(pageCount - pageList.Count);
        pageList.ForEach(each => Show(each.Object, PageParrent, each.index < pageCount));
        UpdatePages();
    }

    /// <summary>Adds so many pages.</summary>
    public void CreateNumPage(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Page made = Template.Of(page.Object).Copy<Page>(PageParrent);
            (made.Transform.LocalScale, made.Object.Active) = (new(1), true);
            Adopt(made);
        }
    }

    /// <summary>Nothing: <see cref="CreateNumPage"/> adds pages.</summary>
    public void CreataNewPage()
    {
    }

    /// <summary>Gives every slot its item, and hides the slots that get none.</summary>
    public void UpdatePages()
    {
        foreach ((int index, PageSlot slot) in itemList.Index())
        {
            if (index < dataList.Count)
            {
                slot.SetData(dataList[index]);
            }

            slot.Object.Active = index < dataList.Count;
        }
    }

    /// <summary>Adds so many toggles.</summary>
    public void CreatePageToggle(int count)
    {
        for (int i = 0; i < count; i++)
        {
            PageToggle made = Template.Of(pageToggle.Object)
                .Copy<PageToggle>(toggleParrent, copy => copy.toggle.Group = group);
            made.Transform.LocalScale = new(1);
            made.index = pageToggleList.Count;
            made.lable.Text = $"{made.index + 1}";
            pageToggleList.Add(made);
            PutBeforeArrow(made);
        }
    }

    /// <summary>Shows a toggle for each page, and the first as chosen.</summary>
    public void UpdatePageToggle()
    {
        CreatePageToggle(pageCount - pageToggleList.Count);
        foreach (PageToggle each in pageToggleList)
        {
            Show(each.Object, toggleParrent, each.index < pageCount);
            if (each.index < pageCount)
            {
                PutBeforeArrow(each);
                each.toggle.Changed.RemoveListeners();
                each.toggle.IsOn = each.index == 0;

                // The toggle that goes off must not turn the book back to its page.
                each.toggle.Changed.Add(isOn =>
                {
                    if (isOn)
                    {
                        GotoPage(each.index);
                    }
                });
            }
        }
    }

    /// <summary>Sets the view up at the end of the frame, and then calls the action.</summary>
    public void StartPageView(Action? action = null)
    {
        Run(AfterFrame(isInited ? pageView.ReInit : Init, action));
        isInited = true;
    }

    /// <inheritdoc cref="StartPageView"/>
    public void StartReInit(Action? action = null) => Run(AfterFrame(pageView.ReInit, action));

    /// <summary>Sets the view up at once, and then calls the action.</summary>
    public void Init(Action? action = null) => pageView.Init(action);

    public void GotoPage(int pageIndex)
    {
        Log.Info($"准备前往： {pageIndex}");
        pageView.GotoPage(pageIndex, anim: true);
    }

    /// <summary>Turns back by a page.</summary>
    public void OnClickUpTurning() => pageView.PrevPage();

    /// <summary>Turns on by a page.</summary>
    public void OnClickDownTurning() => pageView.NextPage();

    /// <summary>Switches on the toggle of the current page.</summary>
    public void OnAutoTurnTab()
    {
        if (pageToggleList.ElementAtOrDefault(pageView.currentPage) is { } current)
        {
            current.toggle.IsOn = true;
            return;
        }

        Log.Warning($"{pageView.currentPage} is Not Exist,Please check it! And this pageToggleList'count is "
            + pageToggleList.Count);
    }

    public void TurnToPageBySlot(PageSlot slot) => TurnToPageBySlot(slot, itemList.LastIndexOf(slot));

    /// <summary>Turns to the page of the slot at a place among all.</summary>
    public void TurnToPageBySlot(PageSlot slot, int index) => GotoPage(page.Count > 0 ? index / page.Count : 0);

    /// <summary>Selects the slot of an item and turns to its page, as soon as the book is filled.</summary>
    public void TurnToPageBySlot(PagesData item) => Run(TurnTo(item));

    /// <summary>Tells every slot that is shown whether it is the selected one.</summary>
    public void SlotClickManager(PageSlot slot)
    {
        foreach (PageSlot each in itemList.FindAll(each => each.Object.Active))
        {
            if (each == slot)
            {
                each.OnSelect();
            }
            else
            {
                each.OnDisSelset();
            }
        }
    }

    /// <summary>Forgets the pages, slots, toggles and items.</summary>
    public void OnDestry()
    {
        pageList.Clear();
        itemList.Clear();
        pageToggleList.Clear();
        dataList.Clear();
    }

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        pageView.SetIsScale(SetAutoScale);
        if (PublicGameData.IfPad && Ipad_with > 0)
        {
            page.Get<Place>()?.Width = pageView.content.Width = new Extent(0, Ipad_with);
        }
    }

    private static IEnumerator AfterFrame(Action<Action?> setUp, Action? action)
    {
        yield return Wait.EndOfFrame;
        setUp(action);
    }

    private IEnumerator TurnTo(PagesData item)
    {
        while (flag_FirstFillPage)
        {
            yield return null;
        }

        int index = dataList.FindIndex(each => ReferenceEquals(each, item));
        if (GetPageSlotInItemList(index) is { } slot)
        {
            slot.Select();
            TurnToPageBySlot(slot, index);
        }
    }

    private void PutBeforeArrow(PageToggle toggle)
        => toggle.Object.SiblingIndex = Math.Max(toggleParrent.Children.Length - 2, 0);

    private void Adopt(Page made)
    {
        made.index = pageList.Count;
        made.Object.Name = $"page{made.index}";
        pageList.Add(made);
        foreach (PageSlot slot in made.Object.GetAllInChildren<PageSlot>(inactiveToo: true))
        {
            slot.slotMgr = this;
            itemList.Add(slot);
        }
    }

    /// <summary>What is not needed rests under the manager's own object.</summary>
    private void Show(SceneObject thing, SceneObject parent, bool isNeeded)
    {
        thing.MoveUnder(isNeeded ? parent : Object);
        thing.Active = isNeeded;
    }
}
