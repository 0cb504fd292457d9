using Sideline;

/// <summary>The runes that the account owns, and the slots in which they count.</summary>
public sealed class ZanraGameRune : KoUIBehaviour
{
    public static ZanraGameRune? instance { get => field.OrNull(); private set; }

    public List<TabData> tabDatas = [];

    /// <summary>The slots of each kind, in the order of the table.</summary>
    public List<RuneSlot> atkRuneSlots = [];
    public List<RuneSlot> defRuneSlots = [];
    public List<RuneSlot> hpRuneSlots = [];

    /// <summary>The runes that fit into the chosen slot.</summary>
    public ScrollableAreaController uiGrid = null!;
    public SceneObject runeListObj = null!;
    public RuneInfo runeInfo = null!;

    public int tabIndex { get; private set; }

    /// <summary>The kind of the slot that was last chosen; 0 for none.</summary>
    public int curRuneType { get; set; }

    /// <summary>The free slot that waits for a rune; 0 for none.</summary>
    public int curRunePosition { get; set; }

    public List<RuneData> runeList => RuneDataManager.ownRuneList;

    public override void Open()
    {
        (curRuneType, curRunePosition) = (0, 0);
        runeListObj.Active = false;
        base.Open();
    }

    public override void Refresh()
    {
        runeInfo.SetDatEmpty();
        TopMain.NotifyTopMainUpdate();
        SetTab(0);
        UpdateRuneSlotList();
        GetRuneInfo();
    }

    public void ClickTab1() => SetTab(0);

    public void ClickTab2() => SetTab(1);

    public void ClickTab3() => SetTab(2);

    public void ClickTab4() => SetTab(3);

    /// <summary>Shows one kind of slots, or with the first tab all.</summary>
    public void SetTab(int index)
    {
        tabIndex = index;
        TabData.Choose(tabDatas, index);
    }

    public void GetRuneInfo()
        => Ask(Http.GetRuneInfo(Sid, callBack: RuneDataManager.ReadOwn), _ => UpdateRuneSlotList());

    /// <summary>Gives every slot its row of the table, and what is known to lie in it.</summary>
    public void UpdateRuneSlotList()
    {
        Array.ForEach([1, 2, 3], UpdateRuneSlotByType);
        ShowRuneList();
    }

    public void UpdateRuneSlotByType(int type)
    {
        foreach ((RuneSlot slot, RuneSlotData data) in SlotsOf(type).Zip(RuneDataManager.GetOpenList(type)))
        {
            slot.SetData(data, type);
        }
    }

    /// <summary>Shows which runes lie in the slots, and which fit into the chosen one.</summary>
    public void ShowRuneList()
    {
        uiGrid.Refill(runeList.FindAll(rune => rune.pos == 0 && rune.type == curRuneType), this);
        Array.ForEach([1, 2, 3], EquipRune);
    }

    /// <summary>Shows the slots of a kind as they are now.</summary>
    public void EquipRune(int type) => SlotsOf(type).ForEach(
        slot => slot.SetRuneData(GetDataByTypeAndPos(type, slot.GetData()?.pos ?? 0)));

    /// <summary>The rune in a slot, or none.</summary>
    public RuneData? GetDataByTypeAndPos(int type, int pos)
        => pos == 0 ? null : runeList.Find(rune => rune.type == type && rune.pos == pos);

    /// <summary>Leads to the runes that are sold.</summary>
    public void ShowOffers() => LuaManager?.CallLuaFunction("HandleDataCommonCtrl.GetCrestInfo", 1);

    /// <summary>Goes back to where the player came from.</summary>
    public void ReturnMain() => Back();

    /// <summary>A free slot was clicked: lists what fits into it.</summary>
    internal void Choose(RuneSlotData slot, int type)
    {
        (curRunePosition, curRuneType) = (slot.pos, type);
        ShowRuneList();
        runeListObj.Active = true;
        runeInfo.Object.Active = false;
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        instance = ReferenceEquals(instance, this) ? null : instance;
    }

    private List<RuneSlot> SlotsOf(int type) => type switch
    {
        1 => atkRuneSlots,
        2 => defRuneSlots,
        3 => hpRuneSlots,
        _ => [],
    };
}
