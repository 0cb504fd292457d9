/*
 * Fills a window with the season's wins: the player's own line on top of a scrolling list. Refresh
 * blanks the own line and asks for the ranking, and Show turns the reply into the account's shared
 * lstWinRankInfos, which the scroll area then draws. Closing goes back and then calls
 * RankPanel.LeaveRanking, which may reopen the activities.
 */
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Who has won most this season, and how often the player has.</summary>
public sealed class WinRank : KoWINUIBehaviour
{
    private const string LayoutOperation = "1001018";

    public ScrollableAreaController scrollControl = null!;
    public RankBadge OwnRank = null!;
    public PersonView Own = null!;
    public Label myWinNum = null!;

    private static UsersDataManager Account => UsersDataManager.instance;

    public override void Open()
    {
        AudioManager.Instance.PlayClip("03PanelOpen");
        base.Open();
    }

    public override void Refresh()
    {
        // Rank 0 shows as a dash until the reply arrives.
        ShowOwn(0, 0);
        Ask(Http.GetWinRankList(Sid), Show);
    }

    /// <summary>What the close button calls.</summary>
    public void OnClose()
    {
        AudioManager.Instance.PlayClip("04PanelClose");
        Back();
        RankPanel.LeaveRanking(LayoutOperation);
    }

    private void Show(JToken detail)
    {
        Account.lstWinRankInfos.Clear();
        // Ranks are counted from the order of the reply: its first entry gets 1, the next 2.
        Account.lstWinRankInfos.AddRange(detail.Items("rank_list").Select((entry, index) => new WinRankInfo
        {
            rank = index + 1,
            uid = entry.Int("uid", 0),
            num = entry.Int("win_num", 0),
            level = entry.Int("level", 0),
            icon = entry.Int("icon", 0),
            userName = entry.Text("name"),
        }));

        // The list may be a minute old. Both lines of the player say the same.
        WinRankInfo? own = Account.lstWinRankInfos.Find(entry => entry.uid == Account.playUserData.uid);
        // Listed fifth with 12 wins, the player gets 5 and 12. Outside the list he gets a dash and
        // the reply's own count.
        ShowOwn(own?.rank ?? 0, own?.num ?? detail.Int("my_win_num", 0));
        scrollControl.InitializeWithData(Account.lstWinRankInfos);
    }

    private void ShowOwn(int rank, int wins)
    {
        UserData user = Account.playUserData;
        OwnRank.Show(rank);
        Own.Show(user.userName, Account.headID, Account.headFrame, user.level, null);
        myWinNum.Text = $"{wins}";
    }
}
