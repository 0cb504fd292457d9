using Sideline;

/// <summary>Who stands highest this season: of everybody, of the player's own stage, or of his friends.</summary>
public sealed class DivisionRankPanel : KoWINUIBehaviour
{
    private const int Everybody = 0;
    private const int OwnStage = 1;
    private const int AnyStage = 0;

    public TabDatas Tabs = new();
    public ScrollableAreaController Rows = null!;
    public SceneObject NobodyTip = null!;

    /// <summary>Reads the players that a reply lists under a key.</summary>
    public static List<GameRankUser> Read(string reply, string key) => [.. Reply.Details(reply)
        .SelectMany(detail => detail.Items(key))
        .Select(entry => new GameRankUser
        {
            uid = entry.Int("uid"),
            name = entry.Text("name"),
            iconid = entry.Int("iconid"),
            level = entry.Int("level"),
            stage = entry.Int("stage"),
            star = entry.Int("star"),
            score = entry.Int("score"),
            upgrade_status = entry.Int("upgrade_status"),
            upgrade_win = entry.Int("upgrade_win"),
            upgrade_lose = entry.Int("upgrade_lose"),
        })];

    public override void Open()
    {
        base.Open();
        ChooseTab(Everybody);
    }

    public void ChooseTab(int tab)
    {
        Tabs.SetContents(tab);
        string sid = UsersDataManager.instance.playUserData.sid;
        if (tab is Everybody or OwnStage)
        {
            int stage = tab == OwnStage ? UsersDataManager.stage : AnyStage;
            HttpModule.instance.GetRankGameStageInfo(sid, stage, callBack: reply => Fill(tab, reply, "user_list"));
        }
        else
        {
            HttpModule.instance.RankGameFriendList(sid, callBack: reply => Fill(tab, reply, "friend_list"));
        }
    }

    private void Fill(int tab, string reply, string key)
    {
        if (this != null && Object.ActiveInScene && Tabs.tabindex == tab)
        {
            List<GameRankUser> players = Read(reply, key);
            NobodyTip.Active = players is [];
            Rows.InitializeWithData(players);
        }
    }
}
