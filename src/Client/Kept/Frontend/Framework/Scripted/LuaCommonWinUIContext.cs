/// <summary>A window that a script opens, with a table for the script that shows it.</summary>
public sealed class LuaCommonWinUIContext(string loadPath, string layoutPath, LuaTable? tTable, string contextName)
    : WUIContext(loadPath, [layoutPath])
{
    public string contextName { get; set; } = contextName;

    public LuaTable? targetTable { get; set; } = tTable;
}
