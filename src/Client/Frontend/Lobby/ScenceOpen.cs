/// <summary>Opens screens and windows of the lobby for whoever knows only their contexts.</summary>
public static partial class ScenceOpen
{
    /// <summary>Shows a window again. The player's own card needs fresh data first, which the scripts fetch.</summary>
    public static void OpenPopWin(WUIContext context)
    {
        if (context is MyUserInfoContext)
        {
            LuaScriptMgr.Instance?.CallLuaFunction(
                "GameHttpMgr.GetAccountInfo", UsersDataManager.instance.playUserData.uid);
        }
        else
        {
            KoPOPWINMgr.ShowPOPWin(context);
        }
    }
}
