using Sideline;

/// <summary>Lists the player's last ranked matches.</summary>
[NeedsTweens(
    "RecentBattlePanelListIn", "RecentBattlePanelTopIn", "RecentBattlePanelListOut", "RecentBattlePanelTopOut")]
public sealed class RecentBattlePanel : LadderList
{
    public RecentBattleSlot recentSlot = null!;

    public override void Open()
    {
        base.Open();
        TellScript();
    }

    public override void Reopen()
    {
        base.Reopen();
        TellScript();
    }

    public void ShowRecentInfo()
        => Fill(recentSlot, Ko_GameLadderTournamentMain.recnetBattleList, (game, row) => row.SetData(game));

    private void TellScript() => luatarget.InvokeLuaMethod("Open", [(context as RecentBattlePanelContext)?.table]);
}
