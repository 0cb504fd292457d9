using Sideline;

/// <summary>Tells of the rankings, and leads to them and to the matches that count.</summary>
public sealed class GameRankActivity : ActivityPage
{
    private const int ByWins = 2;
    private const int AnyPosition = 0;

    public Label contentLabel = null!;

    public void ShowRankInfo()
    {
        contentLabel.Text = CommonFunc.ReadStringHandle(Localization.Localize("ActivityDesc13"));
        Appear();
    }

    public void OnToRank()
    {
        ZanraGame_Main.instance?.IsShowActivityWhenCloseRank = true;
        UIContextMgr.Push(new RankPanelContext(ByWins, AnyPosition));
    }

    public void OnToMode() => UIContextMgr.Push(new Ko_GameRookieModeContext());
}
