/*
 * Hands the context's table to the screen's script on a refresh, and lists the matches that the
 * ladder's main screen holds once ShowRecentInfo is called.
 */
using Sideline;

/// <summary>Lists the player's last ranked matches.</summary>
[NeedsTweens(
    "RecentBattlePanelListIn", "RecentBattlePanelTopIn", "RecentBattlePanelListOut", "RecentBattlePanelTopOut")]
public sealed class RecentBattlePanel : LadderList
{
    public RecentBattleSlot recentSlot = null!;

    public override void Refresh() => luatarget.InvokeLuaMethod("Open", [(context as RecentBattlePanelContext)?.table]);

    public void ShowRecentInfo()
        => Fill(recentSlot, Ko_GameLadderTournamentMain.recnetBattleList, (game, row) => row.SetData(game));
}
