using Sideline;

/// <summary>
/// The shop: first what the account still lacks, then all characters, looks and items, and what pieces are exchanged for.
/// </summary>
[NeedsTweens("shop_obj_in", "shop_obj_out", "shop_base_tab1_ani", "shop_frag_tab1_ani")]
public sealed partial class Ko_GameShop : KoUIBehaviour
{
    /// <summary>What the back end closes a tab by, in their order.</summary>
    private static readonly FunTag[] s_features =
    [
        FunTag.Function_HeroShop, FunTag.Function_SkinShop, FunTag.Function_ToolShop, FunTag.Function_Recommend,
        FunTag.Function_FragShop,
    ];

    /// <summary>How scripts number the pages, in the order of the tabs.</summary>
    private static readonly int[] s_pages = [2, 3, 4, 1, 6];

    public List<TabData> tabDatas = [];
    public SceneObject obj_NormalPanel = null!;
    public SceneObject obj_FragPanel = null!;
    public KoGameFragShopPanel FrageShop = null!;

    /// <summary>Says where gems are earned, to those who came because they lack some.</summary>
    public SceneObject GemNote = null!;
    public LuaTarget luaTarget = null!;

    public static Ko_GameShop? instance { get => field.OrNull(); private set; }

    /// <summary>The tabs. The later ones are asked for, but have no page of their own.</summary>
    public enum ShopTab
    {
        Player = 0,
        Skin = 1,
        Tools = 2,
        Recommend = 3,
        Frag = 4,
        Recharge = 5,
        Mystery = 6,
        Prerogative = 7,
    }

    public Ko_GameShopContext? wcontext => context as Ko_GameShopContext;

    /// <summary>The tab that the context names, or if the back end has closed that, the first that can be seen; -1 for none.</summary>
    public int tabIndex => Array.FindIndex(Wishes, IsOpen) is >= 0 and int place ? (int)Wishes[place] : -1;

    private ShopTab[] Wishes =>
    [
        wcontext?.tab_index is >= 0 and <= (int)ShopTab.Frag and int wish ? (ShopTab)wish : ShopTab.Recommend,
        ShopTab.Recommend, ShopTab.Player, ShopTab.Skin, ShopTab.Tools, ShopTab.Frag,
    ];

    private int PiecesFor => wcontext?.tab_inner_index == 0 ? KoGameFragShopPanel.Characters : KoGameFragShopPanel.Looks;

    private List<string> MessageList { get; } = [NotiConst.Shop_SetShopInnerTabIndex, NotiConst.Shop_UpdateToolsPage];

    public override void Open()
    {
        base.Open();
        _order = [];
        luaTarget.InvokeLuaMethod("Open", wcontext?.tab_inner_index ?? 0, 0);
    }

    public override void Reopen()
    {
        base.Reopen();
        luaTarget.Tell("Reopen");
    }

    public override void Close()
    {
        base.Close();
        OnReturnMain();
        KoPOPWINMgr.ShowRecoverPOPWin();
    }

    /// <summary>The exchange of pieces has rules of its own.</summary>
    public override void OpenHelp()
    {
        if (tabIndex == (int)ShopTab.Frag)
        {
            new Ko_GamePieceShopContext().OpenHelp();
        }
        else
        {
            base.OpenHelp();
        }
    }

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        CommonFunc.TweenRestartById("shop_obj_in");
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        CommonFunc.TweenRestartById("shop_obj_out");
    }

    public override void OnMessage(FacadeMessage message)
    {
        if (message.Name == NotiConst.Shop_SetShopInnerTabIndex)
        {
            SetInnerTab(ScriptValue.To<int>(message.Body));
        }
        else
        {
            ShowShopByTabIndex(tabIndex);
        }
    }

    /// <summary>Opens a tab, or if the back end has closed that, the first that can be seen.</summary>
    public void SetContext(int tabIndex)
    {
        if (tabIndex is >= 0 and <= (int)ShopTab.Frag)
        {
            TurnTo((ShopTab)tabIndex);
        }
    }

    /// <summary>Shows the tabs that the back end has left open.</summary>
    public void SetFunTag()
    {
        foreach ((int place, TabData tab) in tabDatas.Index())
        {
            tab.tab?.Active = IsOpen((ShopTab)place);
        }
    }

    public void ClickTanb1() => TurnTo(ShopTab.Player);

    public void ClickTanb2() => TurnTo(ShopTab.Skin);

    public void ClickTanb3() => TurnTo(ShopTab.Tools);

    public void ClickTanb4() => TurnTo(ShopTab.Recommend);

    public void ClickTanb5() => TurnTo(ShopTab.Frag);

    /// <summary>For who needs gems. They are never sold, so it says how they are earned.</summary>
    public void ClickTanb6() => TurnTo(ShopTab.Recharge);

    /// <summary>Has the script show the page of a tab.</summary>
    public void ShowShopByTabIndex(int index)
    {
        if (index >= 0 && index < s_pages.Length)
        {
            luaTarget.InvokeLuaMethod("SetPage", s_pages[index], true);
        }
    }

    /// <summary>Opens a page by the scripts' number, or shows what has changed on the open one.</summary>
    public void ShowPage(int page)
    {
        if (Array.IndexOf(s_pages, page) == tabIndex)
        {
            Refresh();
        }
        else
        {
            SetContext(Array.IndexOf(s_pages, page));
        }
    }

    public void SetTab(int index)
    {
        TabData.Choose(tabDatas, index);
        TabData.RestChosen(tabDatas, index);
    }

    /// <summary>Keeps whether the page of pieces shows characters (0) or looks (1).</summary>
    public void SetInnerTab(int index) => wcontext?.tab_inner_index = index;

    public void ShowNormal() => (obj_NormalPanel.Active, obj_FragPanel.Active) = (true, false);

    public void OnReturnMain() => UsersDataManager.shopTabIndex = 0;

    protected override void OnCreated()
    {
        instance = this;
        RegisterMessage(this, MessageList);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        RemoveMessage(this, MessageList);
        instance = ReferenceEquals(instance, this) ? null : instance;
    }

    private static bool IsOpen(ShopTab tab) => !CommonData.FindFunTag(s_features[(int)tab]);

    private void TurnTo(ShopTab tab)
    {
        _order = [];
        wcontext?.tab_index = (int)tab;
        Picked = 0;
        scrollarea_recomend.Clear();
        scrollarea_characterskin.Clear();
        bool isForPieces = tabIndex == (int)ShopTab.Frag;
        if (isForPieces)
        {
            FrageShop.Open(PiecesFor);
        }

        Refresh();
        CommonFunc.TweenRestartById(isForPieces ? "shop_frag_tab1_ani" : "shop_base_tab1_ani");
    }
}
