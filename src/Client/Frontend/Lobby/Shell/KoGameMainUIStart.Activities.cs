/// <content>What the scripts know of activities. Without them every answer is no, empty or 0.</content>
public sealed partial class KoGameMainUIStart
{
    /// <summary>No promotion is to be shown.</summary>
    public bool CheckIfAllNotShow => Activities?["CheckIfAllNotShow"] is true;

    /// <summary>All rewards for logging in are taken.</summary>
    public bool IfProfitLoginAll => Activities?["ifProfitLoginAll"] is true;

    /// <summary>The account has bought something.</summary>
    public bool ifFirstPay => Activities?["ifFirstPay"] is true;

    /// <summary>The reward for that is taken.</summary>
    public bool ifReceivedFirstReward => Activities?["ifReceivedFirstReward"] is true;

    private static LuaTable? Activities
        => LuaManager is { IsOpen: true } scripts ? scripts.GetLuaTable("GameActivityCtrl") : null;

    public void SetFirstPay(bool pay) => Activities?["ifFirstPay"] = pay;

    /// <summary>Calls a function of the scripts' module for activities.</summary>
    public object?[]? FunctionLuaCall(string funName, params object?[] paras)
        => LuaManager?.CallLuaFunction($"GameActivityMgr.{funName}", paras);

    public bool CheckBooleanLuaFunction(string function, params object?[] paras)
        => ScriptValue.To<bool>(CheckObjectLuaFunction(function, paras));

    public string CheckStringLuaFunction(string function, params object?[] paras)
        => ScriptValue.To<string>(CheckObjectLuaFunction(function, paras));

    public int CheckIntLuaFunction(string function, params object?[] paras)
        => ScriptValue.To<int>(CheckObjectLuaFunction(function, paras));

    public object? CheckObjectLuaFunction(string function, params object?[] paras)
        => FunctionLuaCall(function, paras)?.FirstOrDefault();
}
