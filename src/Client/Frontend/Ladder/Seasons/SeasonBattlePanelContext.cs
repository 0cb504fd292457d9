/// <summary>The player's past seasons.</summary>
public sealed class SeasonBattlePanelContext(LuaTable? table = null) : UIContext(
    53, "assets/zanralobby/res/prefab/functionpanel/gamesecondui/SeasonBattlePanel.prefab", ["ZanraGame_Main/BP"])
{
    /// <summary>Handed to the screen's script.</summary>
    public readonly LuaTable? table = table;
}
