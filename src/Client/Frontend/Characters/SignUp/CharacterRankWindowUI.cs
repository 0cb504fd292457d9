using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Who has most of all time, coins or levels, and where the user stands.</summary>
public sealed class CharacterRankWindowUI : KoWINUIBehaviour
{
    private const int ByCoins = 0;
    private const int ByLevel = 1;

    public TabDatas Tabs = new();
    public ScrollableAreaController Rows = null!;

    /// <summary>The user's own line.</summary>
    public RankBadge OwnRank = null!;
    public PersonView Own = null!;
    public Label OwnValue = null!;

    private static UserData User => UsersDataManager.instance.playUserData;

    /// <summary>What is ranked, in words.</summary>
    public static string Describe(bool isByLevel, int level, int coin)
        => isByLevel ? string.Format(Localization.Localize("LOBBY_LEVEL"), level) : $"[:coin] {coin:N0}";

    public override void Refresh()
    {
        if (Tab == ByLevel)
        {
            ClickLevelRank();
        }
        else
        {
            ClickCoinRank();
        }
    }

    public void ClickCoinRank() => ShowRankInfo(ByCoins, Http.CoinRankInfo(Sid));

    public void ClickLevelRank() => ShowRankInfo(ByLevel, Http.LevelRankInfo(Sid));

    private void ShowRankInfo(int tab, HqSocket.HqSocketMsg? request)
    {
        TurnPage();
        Tab = tab;
        Tabs.SetContents(tab);
        TabData.RestChosen(Tabs.obj_tab, tab);
        OwnRank.Show(0);
        Own.Show(User.userName, UsersDataManager.instance.headID, 0, User.level, UsersDataManager.stage);
        OwnValue.Text = Describe(tab == ByLevel, User.level, User.coin);
        Ask(request, detail =>
        {
            OwnRank.Show(detail.Int("my_rank", 0));
            Rows.InitializeWithData(
                detail.Items("ranklist").Select(Read).ToList(), objects: [tab == ByLevel]);
        });
    }

    private static RankHeroData Read(JToken entry) => new()
    {
        uid = entry.Int("uid", 0),
        name = entry.Text("name"),
        level = entry.Int("level", 0),
        coin = entry.Int("coin", 0),
        iconid = entry.Int("iconid", 0),
        stage = entry.Int("stage", 0),
    };
}
