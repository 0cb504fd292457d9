/*
 * Takes the partner's answers and passes most of them to the script module, with a flag for
 * success where both outcomes share one callback. The methods are found by name, so renaming one
 * cuts off its message. Moving an account takes two answers: a successful query starts the
 * confirmation, and only the end of either step reaches the script.
 */
using Quorra;
using Sideline;

/// <content>What the partner sends by name, each with one text.</content>
public sealed partial class PavoHelper
{
    public void initSuccess(string msg)
    {
        Log.Info("pavoHelper initSuccess:" + msg);
        // Reports the same number that PavoCustomEventTranslate gives for GAME_START.
        PavoCustomEvent("1001");
    }

    public void initFail(string msg) => Log.Info("pavoHelper initFail:" + msg);

    public void loginSuccess(string msg) => Util.CallMethod(luaCounterpartName, "OnLoginCallBack", msg, true);

    public void loginFail(string msg) => Util.CallMethod(luaCounterpartName, "OnLoginCallBack", msg, false);

    public void logoutSuccess(string msg) => Util.CallMethod(luaCounterpartName, "OnLogoutCallBack", msg, true);

    public void logoutFail(string msg) => Util.CallMethod(luaCounterpartName, "OnLogoutCallBack", msg, false);

    public void getMigrationSuccess(string msg) => Util.CallMethod(luaCounterpartName, "OnGetMigrationCallBack", msg);

    public void getMigrationFail(string msg) => Log.Info("getMigrationFail:" + msg);

    public void queryMigrationSuccess(string msg)
    {
        LogWithoutCode("queryMigrationSuccess:", msg);
        // Confirms at once with the code that QueryMigrationCode has kept; the script hears
        // nothing until that is answered.
        ConfirmMigrationCode();
    }

    public void queryMigrationFail(string msg) => EndMigration("queryMigrationFail:", msg, isMoved: false);

    public void confirmMigrationSuccess(string msg) => EndMigration("confirmMigrationSuccess:", msg, isMoved: true);

    public void confirmMigrationFail(string msg) => EndMigration("confirmMigrationFail:", msg, isMoved: false);

    public void removeUserCallback(string msg)
    {
        Log.Info("removeUserCallback:" + msg);
        Util.CallMethod(luaCounterpartName, "OnRemoveUser", msg);
    }

    private void EndMigration(string what, string msg, bool isMoved)
    {
        LogWithoutCode(what, msg);
        Util.CallMethod(luaCounterpartName, "OnConfirmMigrationCallBack", msg, isMoved);
    }

    /// <summary>
    /// Replace throws on an empty search text, hence the check of the length. With the code AB12,
    /// "code=AB12" is logged as "code=***".
    /// </summary>
    private void LogWithoutCode(string what, string msg)
        => Log.Info(what + (migrCode.Length == 0 ? msg : msg.Replace(migrCode, "***", StringComparison.Ordinal)));
}
