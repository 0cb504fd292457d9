using Sideline;

/// <summary>A drop-down that tells its script when a finger opens the list, and when the list closes.</summary>
public class ZanraGameDropDown : DropDown
{
    public LuaTarget? luaTarget;

    protected override void OnOpened(bool byPointer)
    {
        if (byPointer)
        {
            luaTarget.OrNull()?.InvokeLuaMethod("OnPointerClick", this);
        }
    }

    protected override void OnClosed() => luaTarget.OrNull()?.InvokeLuaMethod("DestroyDropdownList", this);
}
