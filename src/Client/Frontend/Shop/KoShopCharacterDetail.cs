using Sideline;

/// <summary>
/// Shows a character or a look from near, and what it takes to get it: the price, another place of the game, or the
/// character who wears it.
/// </summary>
[NeedsTweens(
    "shopcharacter_characterview_in", "shopcharacter_leftui_in", "shopcharacter_rightui_in",
    "shopcharacter_characterview_out", "shopcharacter_leftui_out", "shopcharacter_rightui_out")]
public sealed partial class KoShopCharacterDetail : KoUIBehaviour
{
    private const int FirstLevel = 1;

    public CharacterFigure Figure = null!;
    public SceneObject standEffect = null!;
    public LuaTarget luaTarget = null!;
    public Label txt_Name = null!;
    public Label Words = null!;
    public Icon img_postion = null!;
    public VimorSkillCompenent vimorskillUI = null!;

    /// <summary>Leads to the preview of his skills, once the account has him.</summary>
    public SceneObject skillBtn = null!;

    /// <summary>His looks.</summary>
    public CenterView centerView = null!;
    public ShopLookSlot LookSlot = null!;

    /// <summary>His ratings, at first and at the last level; a look has none.</summary>
    public SceneObject obj_attribute = null!;
    public RatingSheet Sheet = null!;
    public TabDatas tabData = new();

    /// <summary>Leads to those of whoever wears the look.</summary>
    public SceneObject Ratings = null!;

    public static KoShopCharacterDetail? instance { get => field.OrNull(); private set; }

    public KoShopCharacterDetailContext? wcontext => context as KoShopCharacterDetailContext;

    public CharacterData? character_data { get; private set; }

    /// <summary>The look that is shown; a character's first stands for him.</summary>
    public SkinData? skin_data { get; private set; }

    private static CharacterDataManager Catalogue => CharacterDataManager.instance;

    private static UsersDataManager Account => UsersDataManager.instance;

    private List<string> MessageList { get; } =
        [NotiConst.UpdateShopDetailModel, NotiConst.MyCharacterNewPlayerEffectActive];

    private bool IsCharacter => skin_data?.skinIndex == SkinData.First;

    public override void Open()
    {
        DataInit();
        base.Open();
        InitSkinSwipePlugin();
    }

    public override void Reopen()
    {
        DataInit();
        base.Reopen();
        InitSkinSwipePlugin();
    }

    public override void Refresh()
    {
        if (skin_data is not { } look || character_data is not { } character)
        {
            return;
        }

        Figure.Show(look.model);
        txt_Name.Text = IsCharacter ? Utile.GetCharacterName(look) : Utile.GetNickName(look);
        img_postion.Id = $"pos-{character.position}";
        vimorskillUI.SetData(SkillDataManager.instance.GetVimorSkillByCharacter(character));
        string story = Localization.Localize($"HeroStory{look.id}");
        Words.Text = IsCharacter ? story : Utile.Told(Utile.GetCharacterName(look), story);
        skillBtn.Active = HasCharacter;
        obj_attribute.Active = IsCharacter;
        Ratings.Active = !IsCharacter;
        SetButtonState();
    }

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        Array.ForEach(["characterview", "leftui", "rightui"], part => CommonFunc.TweenRestartById($"shopcharacter_{part}_in"));
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        Array.ForEach(["characterview", "leftui", "rightui"], part => CommonFunc.TweenRestartById($"shopcharacter_{part}_out"));
    }

    public override void OnMessage(FacadeMessage message)
    {
        if (message.Name == NotiConst.UpdateShopDetailModel)
        {
            luaTarget.InvokeLuaMethod("OnNotiUpdateModel", message.Body is true);
        }
        else
        {
            standEffect.Active = message.Body is true;
        }
    }

    /// <summary>Has the script show or hide the figure.</summary>
    public void SetModelShow(bool show) => facade.SendMessageCommand(NotiConst.UpdateShopDetailModel, show);

    /// <summary>What the script does then.</summary>
    public void ShowModel(bool show) => Figure.Object.Active = show;

    /// <summary>Goes over to something else that the shop has.</summary>
    public void ChangeCharacterItem(int type, int id)
    {
        if (wcontext is { } shown && (shown.type, shown.id) != (type, id))
        {
            (shown.type, shown.id, Tab) = (type, id, 0);
            DataInit();
            Refresh();
        }
    }

    public void OnClickTab1() => ShowTab(0);

    public void OnClickTab2() => ShowTab(1);

    public void OnClickReviewAttribute() => KoPOPWINMgr.ShowPOPWin(
        new KoHeroAttributeUIWinContext(wcontext?.type ?? (int)REWARDTYPE.CHARACTER, wcontext?.id ?? 0));

    public void OnClickReviewSkill()
        => KoPOPWINMgr.ShowPOPWin(new SkillReviewUIWinContext(character_data?.characterID ?? 0));

    /// <summary>Brings a look to the middle of the carousel, by its number among his looks.</summary>
    public void MySkinSlotTurn(int index) => centerView.GotoPage(index, anim: true);

    /// <summary>A look has come to the middle.</summary>
    internal void TryOn(SkinData look)
    {
        bool isCharacter = look.skinIndex == SkinData.First;
        ChangeCharacterItem(
            (int)(isCharacter ? REWARDTYPE.CHARACTER : REWARDTYPE.SKIN), isCharacter ? look.playerID : look.id);
    }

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

    private void DataInit()
    {
        if (wcontext is not { } shown)
        {
            return;
        }

        skin_data = new RewardData(shown.type, shown.id, 1).Look;
        character_data = Catalogue.GetCharacterDataByID(skin_data?.playerID ?? 0);
        shown.shopData = (IsCharacter ? UsersDataManager.playerInfoList : UsersDataManager.skinInfoList)
            .Find(offer => offer.rewardData?.RewardKey == shown.id);
        ShowTab(Tab);
    }

    private void ShowTab(int tab)
    {
        Tab = tab;
        int lastLevel = ExpDataManager.instance.playerExpList is [.., { } last] ? last.level : FirstLevel;
        tabData.SetContents(tab);
        TabData.RestChosen(tabData.obj_tab, tab);
        Sheet.Show(character_data?.characterID ?? 0, tab == 0 ? FirstLevel : lastLevel);
    }

    /// <summary>Fills the carousel with his looks, and turns it to the one that is shown.</summary>
    private void InitSkinSwipePlugin()
    {
        List<SkinData> looks = Catalogue.GetSkinDataListByPlayerID(character_data?.characterID ?? 0);
        centerView.InitCenterView(LookSlot, looks.Count);
        foreach (ShopLookSlot slot in centerView.Object.GetAllInChildren<ShopLookSlot>())
        {
            slot.Object.Name = $"Look{slot.index}";
            slot.InitData(looks.Find(look => look.skinIndex == slot.index));
        }

        centerView.GotoPage(skin_data?.skinIndex ?? SkinData.First, anim: false);
    }
}
