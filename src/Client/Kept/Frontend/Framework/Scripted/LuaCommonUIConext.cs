/// <summary>The same as <see cref="LuaCommonUIContext"/>, under the name by which older scripts know it.</summary>
public sealed class LuaCommonUIConext(int id, string loadPath, string layoutPath, LuaTable? tTable, string contextName)
    : UIContext(id, loadPath, [layoutPath])
{
    public string contextName { get; set; } = contextName;

    public LuaTable? targetTable { get; set; } = tTable;
}
