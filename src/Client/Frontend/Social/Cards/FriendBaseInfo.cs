using Sideline;

/// <summary>
/// The card of a friend, and the one on which the user changes his own name and head. It lies over the friends' screen.
/// </summary>
[Patchable]
public sealed class FriendBaseInfo : Component
{
    private const int Base = 0;
    private const int Battles = 1;

    /// <summary>The characters whom the player of the latest profile uses most.</summary>
    private static readonly List<FrequentHeroData> frequentHeroList = KoDataParseMgr.Instacne.frequentHeroList;

    public List<TabData> tabDatas = [];
    public int tabIndex;
    public Label titleLabel = null!;
    public PersonView Person = null!;
    public Bar expSlider = null!;
    public Label userHeros = null!;
    public Label creditScore = null!;
    public Bar img_credit_num = null!;

    /// <summary>How many like what he has said of the characters.</summary>
    public Label userPraise = null!;

    /// <summary>Dislikes, where players can give any.</summary>
    public Label? userTread;

    public ClubBadgeView clubBadge = null!;
    public Label clubName = null!;
    public FrequentHeroSlot[] frequentHeroSlots = [];
    public BattleRecordSlot[] battleRecordSlots = [];
    public BattleInfoSlot[] battleInfoSlots = [];
    public Label scoreLabel = null!;
    public Label threePointLabel = null!;
    public Label reboundLabel = null!;
    public Label blockLabel = null!;
    public Label assistLabel = null!;
    public Label stealLabel = null!;
    public Label floorballLabel = null!;
    public Label allGamesLabel = null!;
    public Label winAndLoseLabel = null!;
    public Label sucRateLabel = null!;
    public Bar rateImg = null!;

    /// <summary>The buttons that only the user's own card has.</summary>
    public SceneObject Own = null!;
    public ChangeUserName changeName = null!;
    public UserHeadChange changeUserHead = null!;

    public FriendData? data { get; private set; }

    public BattleInfoData? battleInfoData { get; private set; }

    public BaseInfoData? userBaseInfoData { get; private set; }

    private static KoDataParseMgr Profiles => KoDataParseMgr.Instacne;

    /// <summary>Fetches somebody's profile, and opens the card.</summary>
    public void ShowFriendInfo(FriendData player) => View.Of(this)?.Ask(
        HttpModule.instance.GetFriendBaseInfo(player.uid, Profiles.ParseGetFriendBaseInfo),
        _ => ShowFriendInfo(player, Profiles.userBaseInfoData, Profiles.battleInfoData, frequentHeroList));

    /// <summary>Opens the card of somebody whose profile is known.</summary>
    public void ShowFriendInfo(
        FriendData player, BaseInfoData? basics, BattleInfoData? battles, List<FrequentHeroData> heroes)
    {
        (data, userBaseInfoData, battleInfoData) = (player, basics, battles);
        if (!ReferenceEquals(heroes, frequentHeroList))
        {
            frequentHeroList.Clear();
            frequentHeroList.AddRange(heroes);
        }

        changeName.Object.Active = changeUserHead.Object.Active = false;
        ClickTab1();
        UpdateBattleInfoUI();
    }

    public void ClickTab1()
    {
        Object.Active = true;
        SetTab(Base);
        UpdateSeason();
        UpdateBaseInfoUI();
        UpdateFrequentHerosUI();
    }

    public void ClickTab2()
    {
        SetTab(Battles);
        UpdateBattleInfo();
    }

    public void SetTab(int index)
    {
        tabIndex = index;
        TabData.Choose(tabDatas, index);
        Own.Active = index == Base && data?.uid == UsersDataManager.instance.playUserData.uid;
        titleLabel.Text = Localization.Localize($"USERINFO_{index}");
    }

    public void ClickChangeName() => changeName.ChangeName();

    public void OnChangeHead() => changeUserHead.ShowUserHead();

    /// <summary>Nothing by itself: a script may have the head do something.</summary>
    public void ClickChangeHead()
    {
    }

    /// <summary>Nothing by itself: a script that decorates the card for a season does so here.</summary>
    public void UpdateSeason()
    {
    }

    public void OnClose() => Object.Active = false;

    /// <summary>Shows who the player is, once more when the user has changed it.</summary>
    public void UpdateBaseInfoUI()
    {
        if (data is not { } player || userBaseInfoData is not { } basics)
        {
            return;
        }

        Person.Show(player);
        expSlider.Value = ExpDataManager.instance.GetUserLevelShare(player.level, basics.exp);
        (userHeros.Text, creditScore.Text) = ($"{basics.player_num}", $"{basics.creditScore}");
        userPraise.Text = $"{basics.userPraise}";
        userTread?.Text = $"{basics.userTread}";
        img_credit_num.Value = basics.creditScore / 100f;
        UpdateSeason();
        clubBadge.Show(basics.clubIcon);
        clubName.Text = basics.clubName.Length > 0 ? Markup.Plain(basics.clubName) : Localization.Localize("USERINFO9");
    }

    private void UpdateFrequentHerosUI()
    {
        foreach ((int place, FrequentHeroSlot slot) in frequentHeroSlots.Index())
        {
            slot.Object.Active = place < frequentHeroList.Count;
            if (slot.Object.Active)
            {
                slot.SetData(frequentHeroList[place]);
            }
        }
    }

    private void UpdateBattleInfoUI()
    {
        if (battleInfoData is { } battles)
        {
            Array.ForEach(battleRecordSlots, slot => slot.UpdateUI(battles));
            Array.ForEach(battleInfoSlots, slot => slot.SetData(battles.matchGameList.Find(each => each.mode == slot.Mode)));
        }
    }

    private void UpdateBattleInfo()
    {
        if (battleInfoData is not { } battles)
        {
            return;
        }

        scoreLabel.Text = $"{battles.totalScore}";
        threePointLabel.Text = $"{battles.total3Points}";
        reboundLabel.Text = $"{battles.totalRebound}";
        blockLabel.Text = $"{battles.totalBlock}";
        assistLabel.Text = $"{battles.totalAssists}";
        stealLabel.Text = $"{battles.totalSteal}";
        floorballLabel.Text = $"{battles.totalFloorball}";
        allGamesLabel.Text = Utile.Matches(battles.totalGames);
        winAndLoseLabel.Text = string.Format(
            Localization.Localize("REGULARINFO6"), battles.totalWin, battles.totalLose);
        rateImg.Value = battles.totalGames < 1 ? 0 : (float)battles.totalWin / battles.totalGames;
        sucRateLabel.Text = $"{rateImg.Value * 100:g7}%";
    }
}
