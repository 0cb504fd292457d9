using Sideline;

/// <summary>A page of a <see cref="PageOnCenter"/>, which the script on its object shows.</summary>
public sealed class ChildPageItem : Component
{
    /// <summary>The page's items, as long as no script has taken them.</summary>
    public List<object>? dataList { get; private set; }

    public void SetData(List<object> list)
    {
        dataList = list;
        if (Get<LuaTarget>() is { luaSuccess: true } luaTarget && luaTarget.HasMethod("SetData"))
        {
            luaTarget.InvokeLuaMethod("SetData", [list]);
            dataList = null;
        }
    }
}
