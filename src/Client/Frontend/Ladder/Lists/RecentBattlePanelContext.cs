/// <summary>The player's last ranked matches.</summary>
public sealed class RecentBattlePanelContext(LuaTable? table = null) : UIContext(
    52, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/RecentBattlePanel.prefab", ["ZanraGame_Main/BP"])
{
    /// <summary>Handed to the screen's script.</summary>
    public readonly LuaTable? table = table;
}
