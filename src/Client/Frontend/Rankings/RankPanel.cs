using System.Globalization;
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Who is best this season: most valuable, by division, by wins or by win rate, of all or of one position.</summary>
[NeedsTweens("RankPanelListIn", "RankPanelBottomIn", "RankPanelListOut", "RankPanelBottomOut", "RankPanelListLeftIn")]
public sealed class RankPanel : KoUIBehaviour
{
    internal const int ByMvps = 0;
    internal const int ByDivision = 1;
    internal const int ByWins = 2;
    internal const int ByWinRate = 3;

    private const int None = -1;
    private const string LayoutOperation = "1001018";

    /// <summary>What the back end calls the positions. The first stands for all.</summary>
    private static readonly string[] s_positions = ["0", "C", "PF", "SF", "PG", "SG"];

    /// <summary>Under which of these a reply has what the player has himself, and an entry what it is ranked by.</summary>
    private static readonly string[] s_own = ["my_mvp", "my_rank", "my_win_num", "my_win_rate"];
    private static readonly string[] s_values = ["mvp", "stage", "win_num", "win_rate"];

    public static RankPanel? instance { get => field.OrNull(); private set; }

    public ScrollableAreaController scrollControl = null!;
    public List<TabData> rankTab = [];
    public List<TabData> professionTab = [];
    public SceneObject prefessionTabObj = null!;

    /// <summary>The player's own line.</summary>
    public RankBadge OwnRank = null!;
    public PersonView Own = null!;
    public Label OwnValue = null!;

    /// <summary>The card of whoever was pressed.</summary>
    public RankUserInfo zanraGameChatUiInfo = null!;

    /// <summary>Stands in its place until then, with the user's own player.</summary>
    public SceneObject Nobody = null!;
    public CharacterFigure Figure = null!;

    /// <summary>Says that others can be pressed, where there are any.</summary>
    public SceneObject Hint = null!;

    public LuaTarget luatarget = null!;

    private bool IsFirst;

    public int rankIndex { get; private set; } = None;

    public int professionIndex { get; private set; } = None;

    private static UsersDataManager Account => UsersDataManager.instance;

    /// <summary>What is ranked, in words.</summary>
    public static string Describe(int ranking, float value, int star) => ranking switch
    {
        ByDivision => value == 0 ? "" : $"[:star] {star}",
        ByWinRate => string.Create(CultureInfo.InvariantCulture, $"{value:0.#}%"),
        _ => $"{(int)value}",
    };

    public override void Open()
    {
        IsFirst = true;
        base.Open();
    }

    public override void Refresh()
    {
        RankPanelContext? wanted = context as RankPanelContext;
        luatarget.InvokeLuaMethod("Open", wanted?.tabIndex ?? 0, wanted?.positionIndex ?? 0);
    }

    public override void UIUpdate() => Nobody.Active = !zanraGameChatUiInfo.Object.Active;

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        CommonFunc.RestartTweenPair("RankPanelListIn", "RankPanelBottomIn");
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        CommonFunc.RestartTweenPair("RankPanelListOut", "RankPanelBottomOut");
    }

    public override void Close()
    {
        base.Close();
        (rankIndex, professionIndex) = (None, None);
    }

    /// <summary>Shows what the screen was opened for, or what the player has chosen since.</summary>
    public void ShowWinRank()
    {
        zanraGameChatUiInfo.SetInActive();
        Figure.Show(CharacterDataManager.instance.GetSkinDataByID(Account.ShowLobbyCharacterID)?.model ?? 0);
        if (rankIndex == None && context is RankPanelContext wanted)
        {
            (rankIndex, professionIndex) = (wanted.tabIndex, wanted.positionIndex);
        }

        UpdateUI();
    }

    public void ChooseRanking(int ranking)
    {
        if (rankIndex != ranking)
        {
            rankIndex = ranking;
            UpdateUI();
        }
    }

    public void ChoosePosition(int position)
    {
        if (professionIndex != position)
        {
            professionIndex = position;
            UpdateUI();
        }
    }

    /// <summary>Shows the chosen tabs, and asks for their ranking.</summary>
    public void UpdateUI()
    {
        TurnPage();
        if (context is RankPanelContext kept)
        {
            (kept.tabIndex, kept.positionIndex) = (rankIndex, professionIndex);
        }

        TabData.Choose(rankTab, rankIndex);
        TabData.Choose(professionTab, professionIndex);
        prefessionTabObj.Active = rankIndex != ByDivision;
        ShowOwn(0, null, 0);
        Hint.Active = false;
        GetWinRankInfo();
    }

    public void OnClickRuleBtn() => KoPOPWINMgr.ShowPOPWin(new GameRuleContext(
        Localization.Localize("SceneName54"),
        Localization.Localize("RankRule"),
        CommonFunc.ReadStringHandle(Localization.Localize($"RankRule{rankIndex + 1}"))));

    /// <summary>Opens the rankings that no season ends.</summary>
    public void OnClickAllTimeBtn() => KoPOPWINMgr.ShowPOPWin(new CharacterRankWindowUIContext());

    /// <summary>Before the screen is left. Who came from the activities finds their page again.</summary>
    public void OnClose() => LeaveRanking(LayoutOperation);

    /// <summary>What the back button calls.</summary>
    public void CloseAndGoBack()
    {
        OnClose();
        Back();
    }

    internal static void LeaveRanking(string operation)
    {
        if (ZanraGame_Main.instance is { IsShowActivityWhenCloseRank: true } main)
        {
            main.IsShowActivityWhenCloseRank = false;
            PublicDataManager.ActivityTabIndex = 2;
            main.OnEnterActivity();
        }

        SceneData.LayoutOperation = operation;
    }

    /// <summary>Opens the card of another player.</summary>
    internal void ShowCard(int uid, Component asker)
    {
        if (uid != Account.playUserData.uid)
        {
            Ask(GameUserInfoTool.Instance.GetUserDetailInfo(uid, zanraGameChatUiInfo.GetuserData), asker: asker);
        }
    }

    protected override void OnCreated() => instance = this;

    private void GetWinRankInfo()
    {
        if (rankIndex is < ByMvps or > ByWinRate || professionIndex < 0 || professionIndex >= s_positions.Length)
        {
            return;
        }

        string position = s_positions[professionIndex];
        Ask(
            rankIndex switch
            {
                ByMvps => Http.GetMVPRankInfo(position),
                ByDivision => Http.GetQualifyingRankInfo(),
                ByWins => Http.GetWinNumRankInfo(position),
                _ => Http.GetWinRateRankInfo(position),
            },
            Show);
        if (!IsFirst)
        {
            CommonFunc.TweenRestartById("RankPanelListLeftIn");
        }

        IsFirst = false;
    }

    private void Show(JToken detail)
    {
        (UsersDataManager.start, UsersDataManager.end) = (detail.Long("start_dt"), detail.Long("end_dt"));
        Account.lstRankInfos.Clear();
        Account.lstRankInfos.AddRange(detail.Items("rank_list").Select((entry, index) => new RankInfo
        {
            rank = index + 1,
            uid = entry.Int("uid", 0),
            num = CommonFunc.ParseFloatFromString(entry, s_values[rankIndex]),
            level = entry.Int("level", 0),
            icon = entry.Int("icon", 0),
            frame = entry.Int("frame", 0),
            star = entry.Int("star", 0),
            userName = entry.Text("name"),
            rankingType = rankIndex,
        }));
        RankInfo? own = Account.lstRankInfos.Find(entry => entry.uid == Account.playUserData.uid);
        ShowOwn(
            own?.rank ?? 0, own?.num ?? CommonFunc.ParseFloatFromString(detail, s_own[rankIndex]),
            own?.star ?? detail.Int("my_star", 0));
        Hint.Active = Account.lstRankInfos.Exists(entry => entry.uid != Account.playUserData.uid);
        scrollControl.InitializeWithData(Account.lstRankInfos);
    }

    /// <summary>Shows the player's own line, without what he has as long as that is not known.</summary>
    private void ShowOwn(int rank, float? value, int star)
    {
        UserData user = Account.playUserData;
        OwnRank.Show(rank);
        Own.Show(
            user.userName, Account.headID, Account.headFrame, user.level, rankIndex == ByDivision ? (int?)value : null);
        OwnValue.Text = value is { } known ? Describe(rankIndex, known, star) : "";
    }
}
