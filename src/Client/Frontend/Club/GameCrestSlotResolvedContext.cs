/// <summary>What has come of a crest.</summary>
/// <param name="luaTable">The script table that has opened it.</param>
public sealed class GameCrestSlotResolvedContext(LuaTable? luaTable = null) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/GameCrestResolved.prefab", ["ZanraGame_Main/POP"])
{
    public readonly LuaTable? luaTable = luaTable;
}
