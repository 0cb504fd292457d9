/*
 * Fetches the list of players for the chosen tab and shows it as rows. Refresh loads the current
 * tab again through ChooseTab, which sends one of two requests. Either reply ends in Fill, where
 * Read turns its entries into users for the scrolling area.
 */
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Who stands highest this season: of everybody, of the player's own stage, or of his friends.</summary>
public sealed class DivisionRankPanel : KoWINUIBehaviour
{
    private const int Everybody = 0;
    private const int OwnStage = 1;
    private const int AnyStage = 0;

    public TabDatas Tabs = new();
    public ScrollableAreaController Rows = null!;

    /// <summary>Reads the players of a list.</summary>
    public static List<GameRankUser> Read(IEnumerable<JToken> list) => [.. list
        .Select(entry => new GameRankUser
        {
            uid = entry.Int("uid"),
            name = entry.Text("name"),
            iconid = entry.Int("iconid"),
            frame = entry.Int("frame"),
            level = entry.Int("level"),
            stage = entry.Int("stage"),
            star = entry.Int("star"),
            score = entry.Int("score"),
            upgrade_status = entry.Int("upgrade_status"),
            upgrade_win = entry.Int("upgrade_win"),
            upgrade_lose = entry.Int("upgrade_lose"),
        })];

    public override void Refresh() => ChooseTab(Tab);

    public void ChooseTab(int tab)
    {
        TurnPage();
        Tab = tab;
        Tabs.SetContents(tab);
        if (tab is Everybody or OwnStage)
        {
            // Tab 0 asks with stage 0, which stands for every stage; tab 1 asks with the player's
            // own.
            int stage = tab == OwnStage ? UsersDataManager.stage : AnyStage;
            Ask(Http.GetRankGameStageInfo(Sid, stage), detail => Fill(detail.Items("user_list")));
        }
        else
        {
            // Every tab but 0 and 1 comes here, and this reply keeps its players under another
            // key.
            Ask(Http.RankGameFriendList(Sid), detail => Fill(detail.Items("friend_list")));
        }
    }

    private void Fill(IEnumerable<JToken> list)
    {
        // The order of the reply must be kept: a row shows its index plus one as the rank, so
        // entry 0 is first.
        Rows.InitializeWithData(Read(list));
    }
}
