using Sideline;

/// <summary>The bag: all that it holds, in tabs, and beside that the item that is looked at.</summary>
[NeedsTweens("backpack_item_in", "backpack_label_in", "backpack_description_in", "backpack_button_in")]
public sealed class KoBackpack : KoUIBehaviour
{
    private static readonly HashSet<int> s_tools = [1, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 23, (int)REWARDTYPE.Horn, 103];
    private static readonly HashSet<int> s_cards = [(int)REWARDTYPE.CHARACTER, (int)REWARDTYPE.SKIN];

    public List<TabData> tabs = [];
    public ScrollableAreaController backController = null!;
    public KoBackpackItemInfo itemInfo = null!;
    public LuaTarget luaTarget = null!;

    /// <summary>What the open tab shows.</summary>
    public List<BackPackData> curBPList = [];

    /// <summary>The item that is looked at.</summary>
    public BackPackData? Current_Backpack;

    /// <summary>The item that was last about to be used.</summary>
    public BackPackData? Use_Backpack;

    public int tabindex => Tab;

    private static List<BackPackData> Bag => UsersDataManager.instance.backpackList;

    public override void Refresh()
    {
        TabData.Choose(tabs, Tab);
        luaTarget.InvokeLuaMethod("Refresh");
    }

    public void OnClickTab1() => TurnTo(0);

    public void OnClickTab2()
    {
        TurnTo(1);
        SceneData.LayoutOperation = "2007002";
    }

    public void OnClickTab3()
    {
        TurnTo(2);
        SceneData.LayoutOperation = "2007003";
    }

    /// <summary>Shows what the open tab holds now.</summary>
    public void ShowTab() => UpdatePackback(Tab switch
    {
        1 => GetMyBackpack(s_tools),
        2 => GetMyBackpack(s_cards),
        _ => Bag,
    });

    /// <summary>What of the bag is of some types.</summary>
    public List<BackPackData> GetMyBackpack(ICollection<int> types)
        => Bag.FindAll(item => types.Contains((int)item.RewardType));

    public void UpdatePackback(List<BackPackData> items)
    {
        items.RemoveAll(item => item.RewardValue == 0);
        curBPList = items;
        Current_Backpack = items.Find(item => item.id == Picked) ?? items.FirstOrDefault();
        itemInfo.Object.Active = items.Count > 0;
        itemInfo.ShowItem(Current_Backpack);
        backController.Refill(items, this);
    }

    /// <summary>Looks at an item.</summary>
    public void Choose(BackPackData item)
    {
        if (Current_Backpack is not null && Current_Backpack.id != item.id)
        {
            PlaySwitchBackpack();
        }

        (Current_Backpack, Picked) = (item, item.id);
        itemInfo.ShowItem(item);
        backController.NotifyCell(backController.SelectIndex);
    }

    /// <summary>Fetches the bag anew.</summary>
    public void GetBackpackData()
        => Ask(Http.GetBackpackData(Sid, callBack: KoBackpackContxt.ParseBackpack), _ => Refresh());

    /// <summary>Uses so many of an item, and then shows what that has brought.</summary>
    public void UseBackpack(int id, int num, Action? after = null, Component? asker = null) => Ask(
        Http.UseBackpackReward(Sid, id, num, callBack: KoBackpackContxt.ParseBackpack),
        _ =>
        {
            after?.Invoke();
            UseBackpackItemAfter();
        },
        asker);

    public void SellBackpack(int id, int num)
        => Ask(Http.SellBackpackReward(Sid, id, num, callBack: KoBackpackContxt.ParseBackpack), _ => Refresh());

    /// <summary>Some of an item are gone. With the last of them another is looked at.</summary>
    public void UseBackpackItemAfter()
    {
        Refresh();
        TopMain.NotifyTopMainUpdate();
    }

    public void PlaySwitchBackpack()
    {
        foreach (string part in (string[])["item", "label", "description", "button"])
        {
            CommonFunc.TweenRestartById($"backpack_{part}_in");
        }
    }

    public void OnClickClose()
    {
        Back();
        SceneData.LayoutOperation = "1001007";
    }

    private void TurnTo(int tab)
    {
        (Tab, Picked) = (tab, 0);
        backController.Clear();
        Refresh();
    }
}
