using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>
/// The contest of each position, for which duels against people count: who has won most this season, how the user's own have
/// ended, and the wares that he can have for his medals.
/// </summary>
public sealed class DuelContest : KoWINUIBehaviour
{
    public const int Ranking = 0;
    public const int Record = 1;
    public const int Wares = 2;

    public TabDatas Tabs = new();
    public TabDatas Positions = new();

    /// <summary>Holds the positions and the list of the first two tabs.</summary>
    public SceneObject Board = null!;
    public ScrollableAreaController Lines = null!;

    /// <summary>What the season's first get.</summary>
    public Label Prizes = null!;

    /// <summary>Holds the wares.</summary>
    public SceneObject Stall = null!;
    public ScrollableAreaController Goods = null!;

    /// <summary>Brings other wares, once a day.</summary>
    public Touchable Others = null!;

    /// <summary>The user's place, or his medals.</summary>
    public Label Own = null!;

    private int Position => (context?.Picked ?? 0) + 1;

    public static string Medals(int count) => $"[:medal] {count}";

    public override void Refresh() => ChooseTab(Tab);

    public void ChoosePosition(int index)
    {
        context?.Picked = index;
        ChooseTab(Tab);
    }

    public void ChooseTab(int tab)
    {
        TurnPage();
        Tab = tab;
        Tabs.SetContents(tab);
        Positions.SetContents(Position - 1);
        (Board.Active, Stall.Active) = (tab != Wares, tab == Wares);
        Prizes.Text = "";
        Own.Text = tab == Ranking ? "" : Medals(UsersDataManager.instance.CountInBag(Reward.DuelMedal));
        switch (tab)
        {
            case Ranking:
                Ask(Http.GetSameProRankInfo(Sid, Position), ShowRanking);
                break;
            case Record:
                Ask(Http.GetSameProRecordInfo(Sid, Position), detail => Lines.InitializeWithData(
                    detail.Items("record_list").Select(DuelLine.OfDuel).ToList()));
                break;
            default:
                Ask(Http.GetSameProShopInfo(Sid), ShowWares);
                break;
        }
    }

    public void ShowOthers() => Ask(Http.FreshSameprofession(Sid), ShowWares, Others);

    /// <summary>Gives medals for a ware.</summary>
    internal void Buy(StrongestShopData ware) => Ask(
        Http.BuySameProffesionShopReward(Sid, ware.id),
        detail =>
        {
            Utile.ShowGifts(detail);
            Refresh();
            UIContextMgr.NotifyCurrentUIUpdate();
        },
        Goods);

    private void ShowRanking(JToken detail)
    {
        int rank = detail.Int("my_rank");
        Own.Text = rank == 0 ? "" : string.Format(Localization.Localize("DUELS_PLACE"), rank);
        PublicGameData.strongestRankRewardDataList = [.. detail.Items("rank_rewards").Select(StrongestRankRewardData.Read)];
        Prizes.Text = string.Format(
            Localization.Localize("DUELS_PRIZES"), string.Join("     ", PublicGameData.strongestRankRewardDataList));
        Lines.InitializeWithData(detail.Items("rank_list").Select(DuelLine.OfRank).ToList());
    }

    private void ShowWares(JToken detail)
    {
        Others.Object.Active = detail.Int("can_fresh") == 1;
        Goods.InitializeWithData(
            detail.Items("shop_list").Select(StrongestShopData.Read).ToList(), objects: [this]);
    }
}
