using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Who has the most coins, and where the user stands.</summary>
public sealed class CharacterRankWindowUI : KoWINUIBehaviour
{
    public ScrollableAreaController Rows = null!;
    public PersonView Own = null!;
    public Label myRank = null!;

    /// <summary>The richest first.</summary>
    public List<RankHeroData> coinRankList { get; } = [];

    private static UserData User => UsersDataManager.instance.playUserData;

    public override void Open()
    {
        base.Open();
        Ask(Http.CoinRankInfo(Sid), OnSuccessGetCoinRank);
    }

    public override void Refresh()
    {
        Own.Show(User.userName, UsersDataManager.instance.headID, 0, User.level, UsersDataManager.stage);
        Rows.Refill(coinRankList);
    }

    private void OnSuccessGetCoinRank(JToken detail)
    {
        myRank.Text = $"{detail.Int("my_rank", 0)}";
        coinRankList.Clear();
        coinRankList.AddRange(detail.Items("ranklist").Select(entry => new RankHeroData
        {
            uid = entry.Int("uid", 0),
            name = entry.Text("name"),
            level = entry.Int("level", 0),
            coin = entry.Int("coin", 0),
            iconid = entry.Int("iconid", 0),
            stage = entry.Int("stage", 0),
        }));
        Refresh();
    }
}
