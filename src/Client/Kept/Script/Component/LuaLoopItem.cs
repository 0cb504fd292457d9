/// <summary>An item of a loop list that hands its data to a script.</summary>
public sealed class LuaLoopItem : LoopListItem
{
    public LuaTarget luaTarget = null!;
    public string updateItemFunctionName = "UpdateItem";

    public override void UpdateItem(object? data) => luaTarget.InvokeLuaMethod(updateItemFunctionName, [data]);
}
