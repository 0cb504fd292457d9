using Sideline;
using Kind = PopBackpackWin.PopBackpackWinType;

/// <summary>The item of the bag that is looked at, and what can be done with it.</summary>
public sealed class KoBackpackItemInfo : Component
{
    public KoBackpack backpack = null!;
    public KoBackpackItem backpackItem = null!;
    public Label txt_name = null!;
    public Label txt_des = null!;
    public Label txt_use = null!;
    public SceneObject obj_sell = null!;
    public SceneObject obj_use = null!;

    /// <summary>Shows what was in a box.</summary>
    public BoxUIHelper Box = null!;

    /// <summary>What the button does with an item.</summary>
    public enum ItemOpenType
    {
        Jump = 0,
        Open = 1,
        Use = 2,
    }

    private BackPackData? Current => backpack.Current_Backpack;

    public static ItemOpenType GetOpenType(REWARDTYPE type) => type switch
    {
        REWARDTYPE.EXPBOOK => ItemOpenType.Jump,
        REWARDTYPE.RUNE or REWARDTYPE.GIFT => ItemOpenType.Open,
        _ => ItemOpenType.Use,
    };

    /// <summary>Shows an item with its texts and buttons.</summary>
    public void ShowItem(BackPackData? item)
    {
        backpackItem.SetData(item);
        txt_name.Text = backpackItem.ItemNameLabel?.Text ?? "";
        (txt_des.Text, txt_use.Text) = (item?.des ?? "", item?.useway ?? "");
        SetSellOrUse();
    }

    /// <summary>
    /// A card can be sold only by who has its character or skin for good, and pieces by who has everybody or every look.
    /// They are of use only in an open shop.
    /// </summary>
    public void SetSellOrUse()
    {
        bool isOwned = Current switch
        {
            { RewardType: REWARDTYPE.SKIN or REWARDTYPE.CHARACTER } card => Has(card.RewardType, card.RewardKey),
            { RewardType: REWARDTYPE.PlayerFrag } => CharacterDataManager.characterList.TrueForAll(
                character => Has(REWARDTYPE.CHARACTER, character.characterID)),
            { RewardType: REWARDTYPE.SkinFrag } => CharacterDataManager.skinList.TrueForAll(
                look => Has(REWARDTYPE.SKIN, look.id)),
            { RewardType: REWARDTYPE.COACHFRAG } => MentorDataManager.All.TrueForAll(
                mentor => MentorDataManager.Has(mentor.Id)),
            _ => false,
        };
        bool needsShop = Current?.RewardType is REWARDTYPE.PlayerFrag or REWARDTYPE.SkinFrag;
        obj_sell.Active = isOwned;
        obj_use.Active = Current is not null && !isOwned
            && !(needsShop && CommonData.FindFunTag(FunTag.Function_Shop));
    }

    private static bool Has(REWARDTYPE kind, int key) => new RewardData(kind, key, 1).IsOwned;

    public void OnClickUse()
    {
        if (Current is not { } item)
        {
            return;
        }

        backpack.Use_Backpack = item;
        switch (GetOpenType(item.RewardType))
        {
            case ItemOpenType.Jump:
                AudioManager.Instance.PlayClip("SceneOpen");
                UISceneMgr.instance.LoadSceneAsync("gameMyCharacter", SceneLoading.LoadingType.FadeInOut);
                break;
            case ItemOpenType.Open when item.RewardType == REWARDTYPE.GIFT:
                UseOne(item, OpenBox);
                break;
            case ItemOpenType.Use:
                Use(item);
                break;
        }

        SceneData.LayoutOperation = "2007004";
    }

    /// <summary>For scripts: says that the item was used.</summary>
    public void ItemUseAfter()
    {
        if (Current is { } item && GetOpenType(item.RewardType) == ItemOpenType.Use)
        {
            PopWindow2UI.instance.ShowAnnounce(TellOfUse(item), "", null);
        }
    }

    /// <summary>Asks how many are to be sold.</summary>
    public void OnClickSell()
    {
        if (Current is { } item)
        {
            KoPOPWINMgr.ShowPOPWin(new BagSellContext(item, KoBackpackContxt.ParseBackpack, SellAfter));
        }
    }

    private void OpenBox() => Box.PlayBoxAni([.. KoBackpackContxt.rewardDataList]);

    private static void ShowRewards() => Utile.ShowReward(
        [.. KoBackpackContxt.rewardDataList], "", null, GetRewardType.Activity, StoryPartState.None);

    private static string TellOfUse(BackPackData item)
        => string.Format(Localization.Localize("BackpackItemUse02"), item.name);

    private static void Confirm(BackPackData item, Action agreed) => KoPOPWINMgr.ShowPOPWin(new PopBackpackWinWContext(
        Kind.win,
        string.Format(Localization.Localize("BackpackItemUse01"), item.name),
        Localization.Localize("fe_popWindow_Title"),
        agreed,
        PlayClosing));

    private static void PlayClosing() => AudioManager.Instance.PlayClip("PanelClose");

    private void Use(BackPackData item)
    {
        AudioManager.Instance.PlayClip(
            item.RewardType is REWARDTYPE.PlayerFrag or REWARDTYPE.SkinFrag ? "SceneOpen" : "PanelOpen");
        switch (item.RewardType)
        {
            case REWARDTYPE.NAMECARD:
                Confirm(item, () => KoPOPWINMgr.ShowPOPWin(new ChangeNameContext(PlayClosing, null)));
                break;
            case REWARDTYPE.DOUBLE_EXP or REWARDTYPE.DOUBLE_COIN:
                Confirm(item, () => UseOne(item, () => KoPOPWindowUI.instance.ShowOk(TellOfUse(item))));
                break;
            case REWARDTYPE.SKIN when !CharacterDataManager.instance.IsHaveHeroBySkinID(item.RewardKey):
                KoPOPWindowUI.instance.ShowOk(
                    Localization.Localize("还没有没有对应球员，请先获得球员后再使用皮肤体验卡。"));
                break;
            case REWARDTYPE.SKIN or REWARDTYPE.CHARACTER:
                Confirm(item, () => UseOne(item, ShowRewards));
                break;
            case REWARDTYPE.Horn:
                KoPOPWINMgr.ShowPOPWin(new ZanraGameChatWindowContext { isWorld = true });
                break;
            case REWARDTYPE.CHALLENGECOIN:
                KoPOPWINMgr.ShowPOPWin(new DuelContestContext { Tab = DuelContest.Wares });
                break;
            case REWARDTYPE.COACHFRAG:
                UIContextMgr.Push(new Ko_GameCoachContext());
                break;
            case REWARDTYPE.PlayerFrag:
                Utile.OpenShop(Ko_GameShop.ShopTab.Frag, 0);
                break;
            case REWARDTYPE.SkinFrag:
                Utile.OpenShop(Ko_GameShop.ShopTab.Frag, 1);
                break;
            default:
                KoPOPWINMgr.ShowPOPWin(new BagUseWinContext(item, KoBackpackContxt.ParseBackpack, () =>
                {
                    backpack.UseBackpackItemAfter();
                    KoPOPWINMgr.ClosePOPWIN(new BagUseWinContext());
                    (item.RewardType == REWARDTYPE.BOX ? OpenBox : (Action)ShowRewards)();
                }));
                break;
        }
    }

    private void UseOne(BackPackData item, Action after) => backpack.UseBackpack(item.id, 1, after, obj_use.Get<Touchable>());

    private void SellAfter()
    {
        backpack.UseBackpackItemAfter();
        KoPOPWINMgr.ClosePOPWIN(new BagSellContext());
        KoGameMainUIStart.Toast("SHOPINFO32");
    }
}
