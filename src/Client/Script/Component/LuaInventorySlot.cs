/// <summary>A cell of a recycling list that a script draws from the table which is its data.</summary>
public sealed class LuaInventorySlot : ScrollableCell
{
    public LuaTarget? luaTarget;

    /// <summary>The cell's data, if that is a script's table.</summary>
    public LuaTable? luaTable;

    public override void ConfigureCellData() => luaTable = DataObject as LuaTable;

    /// <summary>Nothing: the script draws the cell.</summary>
    public void UpdateUI()
    {
    }
}
