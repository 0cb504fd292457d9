/// <summary>A screen that a script opens, with a table for the script that shows it.</summary>
public sealed class LuaCommonUIContext(int id, string loadPath, string layoutPath, LuaTable? tTable, string contextName)
    : UIContext(id, loadPath, [layoutPath])
{
    public string contextName { get; set; } = contextName;

    public LuaTable? targetTable { get; set; } = tTable;
}
