/// <summary>Runs the scripts.</summary>
public partial class LuaScriptMgr : Manager
{
    public void DispatchLuaEvent(string name, params object[] arguments)
    {
    }

    public void LuaGC()
    {
    }
}
