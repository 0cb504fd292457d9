using Sideline;

/// <summary>What shows one item on a page. A kind of slot overrides the forms of SetData that it needs.</summary>
public class PageSlot : Component
{
    public PageManager? slotMgr { get; set; }

    public virtual void OnPointerClick()
    {
        AudioManager.Instance.PlayClip("12ButtonClick2");
        slotMgr.OrNull()?.SlotClickManager(this);
    }

    /// <summary>Becomes the selected slot.</summary>
    public virtual void Select() => slotMgr.OrNull()?.SlotClickManager(this);

    /// <summary>It has become the selected slot.</summary>
    public virtual void OnSelect()
    {
        if (slotMgr != null)
        {
            (slotMgr.SelectPage, slotMgr.SelectSlotIndex) =
                (slotMgr.pageView.currentPage, slotMgr.GetIndexOfItem(this));
        }
    }

    /// <summary>Another slot was selected.</summary>
    public virtual void OnDisSelset() { }

    /// <summary>Takes the item that the manager gives it.</summary>
    public virtual void SetData(PagesData item) { }

    public virtual void SetData(PagesData item, int extra) { }

    public virtual void SetData(PagesData item, bool extra) { }

    public virtual void SetData(PagesData item, float extra) { }

    public virtual void SetData(PagesData item, double extra) { }

    public virtual void SetData(PagesData item, long extra) { }

    public virtual void SetData(PagesData item, string extra) { }

    public virtual void UpdateUI() { }

    /// <inheritdoc/>
    protected override void OnCreated() => Object.GetOrAdd<Touchable>().Clicked.Add(OnPointerClick);
}
